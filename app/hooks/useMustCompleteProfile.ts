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
 * Whether the sitter must finish profile and verifications before going for a sit; true until the profile is loaded,
 * which this sees to where the start has failed to. Where it can't be, nobody is sent to complete what may be complete.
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
