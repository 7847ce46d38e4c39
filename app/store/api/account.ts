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
import { createSlice, type Handlers, whenAny, withRootHandlers } from '../slice';

const api = settings.account;

const empty = {};

/** Creates the slice for one part of the account. Replies with one of the SUCCESS `types` are merged into that part. */
const createPart = <Fields extends object>(types: readonly string[], others?: Handlers<Fields>) =>
  createSlice<Fields>(empty as Fields, { ...whenAny(types, createdReducer<Fields>), ...others });

/**
 * The reply may contain only the ids of the chosen plan. The stored price and benefits are dropped, because they may belong to
 * a former choice.
 */
const updateChosenPlan = (
  state: MembershipPlan,
  { data }: ApiSuccess<MembershipPlan | null>,
): MembershipPlan => {
  const { id, userId, membershipPlanId, currencyCode, promoCode } = state;
  return data ? { id, userId, membershipPlanId, currencyCode, promoCode, ...data } : state;
};

const slices = combineReducers({
  settings: createPart<AccountSettings>([api.loadSettings.SUCCESS, api.updateSettings.SUCCESS]),
  details: createPart<AccountDetails>([api.loadDetails.SUCCESS, api.updateDetails.SUCCESS]),
  membershipPlan: createPart<MembershipPlan>([api.loadMembership.SUCCESS]),
  incompleteMembershipPlan: createPart<MembershipPlan>([], {
    [api.loadIncompleteMembershipPlan.SUCCESS]: updateChosenPlan,
    [api.createIncompleteMembershipPlan.SUCCESS]: updateChosenPlan,
    [api.updateIncompleteMembershipPlan.SUCCESS]: updateChosenPlan,
    [api.loadMembership.SUCCESS]: (state, action: ApiSuccess<MembershipPlan>) =>
      action.data?.expiryDate ? state : createdReducer(state, action),
  }),
  subscribedMembershipPlan: createPart<MembershipPlan>([api.loadSubscribedMembershipPlan.SUCCESS]),
  wsToken: createPart<WSToken>([api.loadWSToken.SUCCESS]),
  pushNotificationSubscriptions: createPart<PushNotificationSubscriptions>([
    api.loadPushNotificationSubscriptions.SUCCESS,
    api.updatePushNotificationSubscriptions.SUCCESS,
  ]),
  validateEmail: createPart<object>([api.validateEmail.SUCCESS]),
  card: createPart<Card>([api.loadCard.SUCCESS]),
  refunds: createPart<object>([api.loadRefundStatus.SUCCESS]),
  subscriptionRenewalAmount: createPart<object>([api.loadSubscriptionRenewalAmount.SUCCESS]),
});

export type AccountState = ReturnType<typeof slices>;

/** @public */
export const initialState: AccountState = slices(undefined, { type: '' });

/** Replaces the parts that a whole account contains. Parts that are only loaded on their own stay, such as `card`. */
function replaceAccount(state: AccountState, { data = {} }: ApiSuccess<Account>): AccountState {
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
export const account = withRootHandlers<AccountState>(
  whenAny([api.load.SUCCESS, api.create.SUCCESS], replaceAccount),
  slices,
);
