import { useSyncExternalStore } from 'react';
import { actions } from '../actions/actions';
import { OPTIMIZELY_FEATURE_NAMES } from '../model/featureFlags';
import { experiments } from '../platform/experiments';
import { hasRequiredVerifications } from '../selectors/profileRules';
import { selectors } from '../selectors/selectors';
import { useAppSelector } from './useAppSelector';
import { useLoad } from './useProgress';

const areChecksOn = () => experiments.isFeatureEnabled(OPTIMIZELY_FEATURE_NAMES.WEB_FEATURE_EVIDENT_CHECKS);

/**
 * Whether the sitter must finish profile and verifications before going for a sit; true until the profile is loaded,
 * which this sees to where the start has failed to.
 */
export function useMustCompleteProfile() {
  useLoad(actions.api.sitter.loadProfile());
  const profile = useAppSelector(selectors.getSitterProfile);
  const memberBillingCountryCode = useAppSelector(selectors.getAccountSettings).country;
  const isEvidentChecksEnabled = useSyncExternalStore(experiments.subscribe, areChecksOn);
  return (
    Boolean(profile?.isIncomplete) ||
    !hasRequiredVerifications({ profile, memberBillingCountryCode, isEvidentChecksEnabled })
  );
}
