import { geoNamesCountryCodes, hasRequiredVerifications } from './profileRules';

const contacts = { hasVerifiedEmail: true, hasVerifiedPhone: true };
const identity = { ...contacts, hasVerifiedIdCheck: true };
const background = { ...identity, hasVerifiedCriminalBackgroundCheck: true };
const { US } = geoNamesCountryCodes;

test.each([
  [contacts, 'elsewhere', true, false],
  [identity, 'elsewhere', true, true],
  [identity, US, true, false],
  [background, US, true, true],
  [contacts, US, false, true],
  [{ ...background, hasVerifiedPhone: false }, US, false, false],
])('%j, country %s, checks on: %s → %s', (completedVerifications, country, isEnabled, mayApply) => {
  const applicant = {
    profile: { completedVerifications },
    memberBillingCountryCode: country,
    isEvidentChecksEnabled: isEnabled,
  };
  expect(hasRequiredVerifications(applicant)).toBe(mayApply);
});
