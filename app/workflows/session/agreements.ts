import { actions } from '../../actions/actions';
import { getMembershipType } from '../../model/membership';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import type { AccountSettings, MembershipPlan } from '../../model/records/account';

/** "partial": registered and never paid. */
export type MembershipPhase = 'active' | 'expired' | 'partial';

/** The pages that ask for an agreement. The names are those of their scenes. */
export type AgreementPage = 'PoliciesAgreements' | 'MarketingAgreement' | 'CodeOfConduct';

/**
 * The phase of the member's membership, and the agreement pages that they must still answer before they may enter the
 * app, in the order in which they are shown.
 */
export function getAgreements(
  {
    hasAcceptedPrivacyPolicy,
    hasAcceptedTnc,
    hasAcceptedMarketingComms,
    hasAcceptedCodeOfConduct,
  }: AccountSettings,
  plan: MembershipPlan,
): { phase: MembershipPhase; unansweredPages: AgreementPage[] } {
  const { isActive, isPartialMember } = getMembershipType(plan);
  const isUnanswered: Record<AgreementPage, boolean> = {
    // The terms apply only to a paid membership.
    PoliciesAgreements: !hasAcceptedPrivacyPolicy || (isActive && !hasAcceptedTnc),
    // `false` is an answer too. Only members who have never been asked have `null`.
    MarketingAgreement: hasAcceptedMarketingComms === null,
    CodeOfConduct: isActive && !hasAcceptedCodeOfConduct,
  };
  return {
    phase: isPartialMember ? 'partial' : isActive ? 'active' : 'expired',
    unansweredPages: (Object.keys(isUnanswered) as AgreementPage[]).filter((page) => isUnanswered[page]),
  };
}

/** Opens the member's own flow. For members who have paid at least once, `startFlow` chooses the flow. */
export const startMemberFlow = (phase: MembershipPhase) =>
  actions.app.startFlow(phase === 'partial' ? { flow: AVAILABLE_FLOWS.APP_PARTIAL } : {});
