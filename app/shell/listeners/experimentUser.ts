import { AppConfig } from '../../config/AppConfig';
import { experiments } from '../../platform/experiments';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';

/** Every flag and experiment is decided for the member who is signed in. */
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
