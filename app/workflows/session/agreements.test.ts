/*
 * Checks the membership phase that follows from the expiry date, and the agreement pages that
 * still need an answer in that phase. The order of the expected pages counts too.
 */
import { today, toISODate } from '../../model/dates';
import { getAgreements } from './agreements';

/**
 * `inDays(-1)` goes back 24 hours and forward 2, which is 22 hours before `today()`.
 */
const inDays = (days: number) => toISODate(today().getTime() + days * 86_400_000 + 7_200_000);
const accepted = {
  hasAcceptedPrivacyPolicy: true,
  hasAcceptedTnc: true,
  hasAcceptedMarketingComms: false,
  hasAcceptedCodeOfConduct: true,
};
const nothing = { hasAcceptedMarketingComms: null };
const all = ['PoliciesAgreements', 'MarketingAgreement', 'CodeOfConduct'];

// A plan that expires today still counts as active. An expired member isn't asked for the code of
// conduct, even if nothing was ever answered.
test.each([
  ['active', inDays(0), accepted, []],
  ['active', inDays(0), nothing, all],
  ['active', inDays(9), { ...accepted, hasAcceptedTnc: false }, ['PoliciesAgreements']],
  ['expired', inDays(-1), { ...accepted, hasAcceptedTnc: false, hasAcceptedCodeOfConduct: false }, []],
  ['expired', inDays(-1), nothing, ['PoliciesAgreements', 'MarketingAgreement']],
  ['partial', undefined, { hasAcceptedPrivacyPolicy: true, hasAcceptedMarketingComms: true }, []],
  ['partial', undefined, { ...accepted, hasAcceptedMarketingComms: null }, ['MarketingAgreement']],
])('%s member until %s with %j must answer %j', (phase, expiryDate, settings, unansweredPages) => {
  expect(getAgreements(settings, { expiryDate })).toEqual({ phase, unansweredPages });
});
