import { AppConfig } from '../../config/AppConfig';
import { experiments } from '../../platform/experiments';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';

/** Tells the feature flag service who is signed in, because flags and experiments depend on the member. */
export function identifyExperimentUser({ getState, subscribe }: AppStore) {
  function identify() {
    const { userId } = selectors.getAccountCurrentMembershipPlan(getState());
    const { isStaff = false } = selectors.getAccountSettings(getState());
    experiments.setUser({
      id: userId ? String(userId) : 'NA',
      attributes: { platform: AppConfig.platformOS, isStaff },
    });
  }
  identify();
  return subscribe(identify);
}
