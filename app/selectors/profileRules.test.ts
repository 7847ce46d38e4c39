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
])(
  'a sitter with %j in country %s, with checks enabled: %s, may apply: %s',
  (completedVerifications, country, isEnabled, mayApply) => {
    const applicant = {
      profile: { completedVerifications },
      memberBillingCountryCode: country,
      isEvidentChecksEnabled: isEnabled,
    };
    expect(hasRequiredVerifications(applicant)).toBe(mayApply);
  },
);
