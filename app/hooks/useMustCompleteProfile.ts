import { useSyncExternalStore } from 'react';
import { actions } from '../actions/actions';
import { OPTIMIZELY_FEATURE_NAMES } from '../model/featureFlags';
import { experiments } from '../platform/experiments';
import { hasRequiredVerifications } from '../selectors/profileRules';
import { selectors } from '../selectors/selectors';
import { useAppSelector } from './useAppSelector';
import { useLoad } from './useLoad';

const areChecksOn = () => experiments.isFeatureEnabled(OPTIMIZELY_FEATURE_NAMES.WEB_FEATURE_EVIDENT_CHECKS);

/**
 * Whether the sitter must complete profile and verifications before applying. Loads the profile if the start couldn't. True
 * until the profile is loaded, but false if the load fails, because the profile may be complete.
 */
export function useMustCompleteProfile() {
  const profile = useAppSelector(selectors.getSitterProfile);
  const hasLoadFailed = useLoad(actions.api.sitter.loadProfile(), profile) === 'failed';
  const memberBillingCountryCode = useAppSelector(selectors.getAccountSettings).country;
  const isEvidentChecksEnabled = useSyncExternalStore(experiments.subscribe, areChecksOn);
  const isComplete =
    !profile?.isIncomplete &&
    hasRequiredVerifications({ profile, memberBillingCountryCode, isEvidentChecksEnabled });
  return !isComplete && !hasLoadFailed;
}
