import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { request } from '../../../actions/requests/request';
import { plansQuery } from '../../../model/plansQuery';
import { selectors } from '../../../selectors/selectors';
import { succeeded } from '../../taskActions';

const { api } = actions;

function* getChosenPlan() {
  const plan = yield* select(selectors.getAccountIncompleteMembershipPlan);
  return Object.keys(plan).length ? plan : null;
}

/**
 * Loads the plans on offer, priced as for the plan that the member has chosen. Ends with SUCCESS also when they
 * could not be loaded, and without a DONE: only so the scene leaves its loader.
 */
export function* load(action: AppAction) {
  let chosen = yield* getChosenPlan();
  if (!chosen) {
    yield* request(api.account.loadIncompleteMembershipPlan({ forceReload: true }));
    chosen = yield* getChosenPlan();
  }
  const { currencyCode } = chosen ?? (yield* select(selectors.getAccountCurrentMembershipPlan));
  const filters = plansQuery(currencyCode, chosen?.promoCode?.code);
  yield* request(api.plans.load({ filters, forceReload: true }));
  yield* put(succeeded(action));
}
