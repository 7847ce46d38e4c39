/*
 * Maps the account scenes to the visits made to them, each entry naming the member who visits and,
 * in sees, the texts to be found on the screen. One scene is listed for several kinds of member
 * because its content follows the membership, as with the expired and partial accounts. Functions
 * appear only where an entry must change the world, work out scene parameters or go on using the
 * phone; the rest is plain data.
 */
import type { Visits } from '../visit';

export const accountVisits: Visits<'account'> = {
  Account: [
    { as: 'owner', sees: ['My Welcome Guide'] },
    { as: 'sitter', sees: ['View & edit profile'] },
    { as: 'combined', sees: ['View & edit profile', 'My Welcome Guide'] },
    { as: 'expired-owner', sees: ['Refer friends'] },
    { as: 'partial-owner', sees: ['Get pet parent membership'] },
  ],
  AccountSettings: [
    { as: 'owner', sees: ['Version 1.0.0.1', 'Logout'] },
    { as: 'staff', sees: ['Log in as a member', 'Debug'] },
  ],
  AccountSettingsDetails: [{ as: 'owner', sees: ['Your User ID', 'Update Details', 'Change password'] }],
  AccountSettingsLoginAsCustomer: [{ as: 'staff', sees: ["Member's email"] }],
  AccountSettingsMemberships: [
    { as: 'owner', sees: ['Current memberships'] },
    { as: 'expired-sitter', sees: ['Membership expired'] },
    { as: 'partial-combined', sees: ['Free combined account'] },
  ],
  AccountSettingsNotifications: [
    {
      as: 'owner',
      // Merges two values into the settings object that member('owner') returns, so the other
      // settings keep what they had.
      given: ({ member }) =>
        Object.assign(member('owner').settings, { alerts: 'real', hasAcceptedMarketingComms: true }),
      sees: ['Message alerts'],
      // The visible text is the only handle for this press, so a new wording in the app has to be
      // copied here.
      andThen: (phone) => phone.press('Daily summary of all new properties in all countries'),
    },
    { as: 'partial-sitter', sees: ['Notifications & news'] },
    { as: 'expired-owner', sees: ['Email updates'] },
  ],
  AccountReviews: [{ as: 'combined', sees: ['My reviews'] }],
  AccountFeedbacks: [{ as: 'combined', sees: ['My feedback'] }],
  AccountSupport: [{ as: 'owner', sees: ['Talk to us'] }],
  AccountAppFeedback: [{ as: 'owner', sees: ['Send us an email'] }],
  AccountVetLine: [{ as: 'owner', sees: ['Call the Vet Advice Line'] }],
  AccountReferFriends: [
    { as: 'owner', sees: ['Your free months'] },
    {
      as: 'sitter',
      // Gives the sitter two earned months before the visit. The pattern below accepts one word
      // and any four-digit year, so it proves that an extension is shown, not that exactly two
      // months were added.
      given: ({ member }) => Object.assign(member('sitter'), { referAFriendMonthsEarned: 2 }),
      sees: [/^Membership extended until \w+ \d{4}$/],
    },
  ],
  AccountAllMembershipPlans: [
    { as: 'partial-owner', sees: ['from £129.00 / year'] },
    { as: 'expired-sitter', sees: ['Renew as sitter'] },
  ],
  AccountMembershipPlanDetails: [
    { as: 'partial-owner', params: () => ({ membershipType: 'homeowner' }), sees: ['£89.00 / year'] },
    {
      as: 'partial-sitter',
      // The plan asked for is the combined one although the visitor is a partial sitter, which is
      // why a switch of account is pressed afterwards.
      params: () => ({ membershipType: 'combined' }),
      sees: ['Never-ending adventures'],
      // Returns the result of press, so a caller can wait until it has finished.
      andThen: (phone) => phone.press('Switch to a combined account'),
    },
  ],
};
