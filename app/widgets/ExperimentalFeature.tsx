import { type ReactNode, useEffect, useSyncExternalStore } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { actions } from '../actions/actions';
import { EVENT_TYPES } from '../model/analytics/events';
import { type Experiment, getVariationForExperimentalFeature } from '../model/experiments';
import { experiments } from '../platform/experiments';
import { selectors } from '../selectors/selectors';

export type ExperimentalFeatureProps = {
  experiment: Experiment;
  /** The content of each variation. */
  control: ReactNode;
  variation1: ReactNode;
  variation2?: ReactNode;
  /** Descriptions of the variations for the analytics. */
  controlDescription?: string;
  variation1Description?: string;
  variation2Description?: string;
  /** Reports to the analytics which variation the member has seen. True by default. */
  sendAnalytics?: boolean;
};

/** Shows the member's variation of an experiment, and nothing until the feature flags have loaded or failed to load. */
export function ExperimentalFeature({
  experiment,
  controlDescription = '',
  variation1Description = '',
  variation2Description = '',
  sendAnalytics = true,
  ...contents
}: ExperimentalFeatureProps) {
  const dispatch = useDispatch();
  const { name } = experiment;
  const isReady = useSyncExternalStore(experiments.subscribe, experiments.isReady);
  const enabled = useSyncExternalStore(experiments.subscribe, () => experiments.isFeatureEnabled(name));
  const userId = String(useSelector(selectors.getAccountDetails).id ?? 'NA');
  const experimentOverride = useSelector(selectors.app.getExperimentOverride);
  const variation = getVariationForExperimentalFeature({ experiment, userId, enabled, experimentOverride });
  const description = {
    control: controlDescription,
    variation1: variation1Description,
    variation2: variation2Description,
  }[variation];

  const isSeen = sendAnalytics && enabled && isReady;
  useEffect(() => {
    if (!isSeen) return;
    const data = {
      type: EVENT_TYPES.VIEWED_EXPERIMENTAL_FEATURE,
      properties: { name, variation, description },
    };
    dispatch(actions.app.trackAnalyticsEvent({ data }));
  }, [dispatch, isSeen, name, variation, description]);

  return isReady ? contents[variation] : null;
}
