import { actionsSettings, settings } from '../../actions/actions';
import type { ApiSuccess } from '../../actions/actionTypes';
import type { Plan } from '../../model/records/account';
import { createSlice } from '../slice';

/** The plans on offer. A logout keeps them. */
export const initialState: readonly Plan[] = [];

type SwitchDetails = Pick<Plan, 'id' | 'membershipStateClass'> & { price: number };

/** The price of switching to a plan has its own request, so a reload of the plans keeps it. */
const getSwitchPrice = (stored: readonly Plan[], id: Plan['id']) =>
  stored.find((plan) => plan.id === id)?.switchPrice || null;

export const plans = createSlice(initialState, {
  [actionsSettings.app.logout.REQUEST]: (state) => state,
  [settings.plans.load.SUCCESS]: (state, { data = [] }: ApiSuccess<readonly Plan[]>) =>
    data.map((plan) => ({
      ...plan,
      ...plan.promoCode,
      // The promotion may also have an id, but switching needs the id of the plan.
      id: plan.id,
      switchPrice: getSwitchPrice(state, plan.id),
      membershipStateClass: null,
    })),
  [settings.plans.loadSwitchDetails.SUCCESS]: (state, { data = [] }: ApiSuccess<readonly SwitchDetails[]>) =>
    state.map((plan) => {
      const details = data.find(({ id }) => id === plan.id);
      if (!details) return plan;
      return { ...plan, switchPrice: details.price, membershipStateClass: details.membershipStateClass };
    }),
});
