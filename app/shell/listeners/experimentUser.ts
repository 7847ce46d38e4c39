import { AppConfig } from '../../config/AppConfig';
import { experiments } from '../../platform/experiments';
import { selectors } from '../../selectors/selectors';
import type { AppState, AppStore } from '../configureStore';

const readUser = (state: AppState) => ({
  userId: selectors.getAccountCurrentMembershipPlan(state).userId,
  isStaff: Boolean(selectors.getAccountSettings(state).isStaff),
});

/** Every flag and experiment is decided for the member who is signed in. */
export function nameExperimentUser({ getState, subscribe }: AppStore) {
  let known: ReturnType<typeof readUser> | undefined;
  const tell = () => {
    const { userId, isStaff } = readUser(getState());
    if (known && userId === known.userId && isStaff === known.isStaff) return;
    known = { userId, isStaff };
    experiments.setUser({
      id: userId ? String(userId) : 'NA',
      attributes: { platform: AppConfig.platformOS, isStaff },
    });
  };
  tell();
  return subscribe(tell);
}
