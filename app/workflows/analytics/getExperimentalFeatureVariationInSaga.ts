/*
 * Reads the feature flag, the account id and any override, then leaves the choice to
 * `getVariationForExperimentalFeature`.
 */
import { call, select } from 'typed-redux-saga';
import { type Experiment, getVariationForExperimentalFeature } from '../../model/experiments';
import { experiments } from '../../platform/experiments';
import { selectors } from '../../selectors/selectors';

/** Returns the variation that `ExperimentalFeature` shows to the same member. */
export function* getExperimentalFeatureVariationInSaga({ experiment }: { experiment: Experiment }) {
  const enabled = yield* call(experiments.isFeatureEnabled, experiment.name);
  const { id } = yield* select(selectors.getAccountDetails);
  const experimentOverride = yield* select(selectors.app.getExperimentOverride);
  // Until an account id is known, the user id is the text 'NA', so such users are not told apart
  // here.
  return getVariationForExperimentalFeature({
    experiment,
    userId: String(id ?? 'NA'),
    enabled,
    experimentOverride,
  });
}
