import type { MembershipType } from '../../model/enums';
import { texts } from '../../texts/texts';

const { createYourOwnerAccount, createYourSitterAccount, createYourCombinedAccount } = texts.title;

/** The titles of the steps that follow the choice of a membership. */
export const registrationTitles: Record<MembershipType, string> = {
  homeowner: createYourOwnerAccount,
  housesitter: createYourSitterAccount,
  combined: createYourCombinedAccount,
};
