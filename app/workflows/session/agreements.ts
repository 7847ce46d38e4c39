import { actions } from '../../actions/actions';
import { getMembershipType } from '../../model/membership';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import type { AccountSettings, MembershipPlan } from '../../model/records/account';

/** "partial": registered and never paid. */
export type MembershipPhase = 'active' | 'expired' | 'partial';

/** The pages that ask, by their routes and in the order in which a member sees them. */
export type AgreementPage = 'PoliciesAgreements' | 'MarketingAgreement' | 'CodeOfConduct';

/** Where the member stands, and which pages they must still answer before they may enter. */
export function getAgreements(
  {
    hasAcceptedPrivacyPolicy,
    hasAcceptedTnc,
    hasAcceptedMarketingComms,
    hasAcceptedCodeOfConduct,
  }: AccountSettings,
  plan: MembershipPlan,
): { phase: MembershipPhase; openPages: AgreementPage[] } {
  const { isActive, isPartialMember } = getMembershipType(plan);
  const isOpen: Record<AgreementPage, boolean> = {
    // The terms are those of a paid membership.
    PoliciesAgreements: !hasAcceptedPrivacyPolicy || (isActive && !hasAcceptedTnc),
    // "No" is an answer as well; only a member who was never asked has null.
    MarketingAgreement: hasAcceptedMarketingComms === null,
    CodeOfConduct: isActive && !hasAcceptedCodeOfConduct,
  };
  return {
    phase: isPartialMember ? 'partial' : isActive ? 'active' : 'expired',
    openPages: (Object.keys(isOpen) as AgreementPage[]).filter((page) => isOpen[page]),
  };
}

/** Brings the member into their own flow; which one a paying member has, `startFlow` decides. */
export const startMemberFlow = (phase: MembershipPhase) =>
  actions.app.startFlow(phase === 'partial' ? { flow: AVAILABLE_FLOWS.APP_PARTIAL } : {});
