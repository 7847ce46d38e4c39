import { combineReducers } from 'redux';
import { settings } from '../../actions/actions';
import type { ApiSuccess } from '../../actions/actionTypes';
import type {
  Account,
  AccountDetails,
  AccountSettings,
  Card,
  MembershipPlan,
  PushNotificationSubscriptions,
  WSToken,
} from '../../model/records/account';
import { createdReducer } from '../helpers';
import { answerFirst, createSlice, type Handlers, whenAny } from '../slice';

const api = settings.account;

const empty = {};

/** One record of the account: the answers' fields are laid over the held ones. */
const part = <Fields extends object>(types: readonly string[], others?: Handlers<Fields>) =>
  createSlice<Fields>(empty as Fields, { ...whenAny(types, createdReducer<Fields>), ...others });

/**
 * The server may name the chosen plan and say no more of it. What the one held offers, and for how much, held for that plan,
 * currency and code alone.
 */
const choose = (held: MembershipPlan, { data }: ApiSuccess<MembershipPlan | null>): MembershipPlan => {
  const { id, userId, membershipPlanId, currencyCode, promoCode } = held;
  return data ? { id, userId, membershipPlanId, currencyCode, promoCode, ...data } : held;
};

const slices = combineReducers({
  settings: part<AccountSettings>([api.loadSettings.SUCCESS, api.updateSettings.SUCCESS]),
  details: part<AccountDetails>([api.loadDetails.SUCCESS, api.updateDetails.SUCCESS]),
  membershipPlan: part<MembershipPlan>([api.loadMembership.SUCCESS]),
  incompleteMembershipPlan: part<MembershipPlan>([], {
    [api.loadIncompleteMembershipPlan.SUCCESS]: choose,
    [api.createIncompleteMembershipPlan.SUCCESS]: choose,
    [api.updateIncompleteMembershipPlan.SUCCESS]: choose,
    [api.loadMembership.SUCCESS]: (state, action: ApiSuccess<MembershipPlan>) =>
      action.data?.expiryDate ? state : createdReducer(state, action),
  }),
  subscribedMembershipPlan: part<MembershipPlan>([api.loadSubscribedMembershipPlan.SUCCESS]),
  wsToken: part<WSToken>([api.loadWSToken.SUCCESS]),
  pushNotificationSubscriptions: part<PushNotificationSubscriptions>([
    api.loadPushNotificationSubscriptions.SUCCESS,
    api.updatePushNotificationSubscriptions.SUCCESS,
  ]),
  validateEmail: part<object>([api.validateEmail.SUCCESS]),
  card: part<Card>([api.loadCard.SUCCESS]),
  refunds: part<object>([api.loadRefundStatus.SUCCESS]),
  subscriptionRenewalAmount: part<object>([api.loadSubscriptionRenewalAmount.SUCCESS]),
});

export type AccountState = ReturnType<typeof slices>;

/** @public */
export const initialState: AccountState = slices(undefined, { type: '' });

/** A whole account replaces its parts; what has a load of its own stays. */
function fill(state: AccountState, { data = {} }: ApiSuccess<Account>): AccountState {
  const membershipPlan: MembershipPlan = data.membershipPlan ?? empty;
  return {
    ...state,
    settings: data.settings ?? empty,
    details: { id: data.id, ...data.details },
    membershipPlan,
    incompleteMembershipPlan: membershipPlan.expiryDate ? empty : membershipPlan,
    wsToken: data.wsToken ?? empty,
    pushNotificationSubscriptions: data.pushNotificationSubscriptions ?? empty,
    validateEmail: data.validateEmail ?? empty,
  };
}

/** The signed-in member's own account. */
export const account = answerFirst<AccountState>(
  whenAny([api.load.SUCCESS, api.create.SUCCESS], fill),
  slices,
);
