/*
 * Covers what members do with their own account and lists: favourites, notifications, name,
 * password, switches, and a few actions on sign-in. Most steps read the present value from the
 * app's state, send the changed one and check that the marketplace has stored it. Toggles have to
 * know the value the screen shows before they can reverse it. Steps that end sessions or change
 * who is signed in say so in their result, because the caller has to follow along.
 */
import { actions } from '../../../../app/actions/actions';
import { selectors } from '../../../../app/selectors/selectors';
import type { EffectCheck } from '../../types';
import { loadSwitches, pages } from '../pages';
import { contactsOf, members, open, press, pressIfEnabled, state, store } from '../store';
import { hasFields, type Step } from './step';

const { api, app } = actions;

/**
 * The switches are loaded along with their page, and the steps that use it read their present
 * position afterwards.
 */
const openSwitches = () => open({ scene: 'AccountSettingsNotifications' }, loadSwitches());

/** Steps that affect no other member. */
export const ownThings = {
  togglesFavourite(me) {
    const [contact] = contactsOf(me);
    const isOwner = me.side === 'owner';
    // Owners mark the profile of a sitter, while sitters mark the listing of an owner.
    const id = (isOwner ? contact.profileId : contact.listingId) ?? '';
    const { createFavourite, loadFavourites, removeFavourite } = api[me.side];
    // Every page that shows a heart loads the favourites.
    store.dispatch(loadFavourites());
    // Both actions are built once and kept, because the change in flight is compared with `turnOn`
    // by identity. A newly built copy would never match.
    const [turnOn, turnOff] = [createFavourite({ data: { id } }), removeFavourite({ data: { id } })];
    const isStored = isOwner
      ? selectors.isOwnerSitterProfileFavourite
      : selectors.isSitterOwnerListingFavourite;
    const latestChange = selectors.app.getLatestChangeInFlight(state(), turnOn, turnOff);
    // A change in flight counts before the stored value. If the heart is stored as off but is just
    // being added, it counts as on, and this step removes it.
    const isOn = latestChange ? latestChange === turnOn : isStored(state(), id);
    // The heart must end up opposite to where it was: gone from the list if `isOn` was true,
    // present if it was false.
    const isToggled: EffectCheck = ({ members }) =>
      members.get(me.id).favourites[me.side].some((one) => String(one) === String(id)) !== isOn;
    press(isOn ? turnOff : turnOn, isToggled);
    return { summary: `${isOn ? 'removes' : 'adds'} a heart on ${contact.name}'s page` };
  },
  clearsNotification(_me, random) {
    pages.notifications();
    const rows = selectors.getNotifications(state());
    if (!rows.length) return undefined;
    const { id = '', userId } = random.pick(rows);
    const clearing = api.notifications.clearNotification({ data: { id, userId } });
    // The check also passes if the notification no longer exists. Only a record that still says
    // `isRead: false` fails it.
    press(clearing, ({ notifications }) => notifications.find(String(id))?.isRead !== false);
    return { summary: `clears the notification ${id}` };
  },
  changesName(me, _random, words) {
    // The settings are sent as a whole, so the other fields are filled with their present values
    // and only the surname is new.
    const { firstName = '', email = '', phone = '' } = selectors.getAccountSettings(state());
    const data = { firstName, lastName: words, email, phone };
    press(api.account.updateSettings({ data }), ({ members }) =>
      hasFields(members.get(me.id).settings, data),
    );
    return { summary: `takes the surname "${words}"` };
  },
  /**
   * Sets the same password again, because later sign-ins of the run use it. Like any change of password, this ends the member's
   * other sessions.
   */
  changesPassword({ password }) {
    if (!pressIfEnabled(app.account.changePassword({ data: { password } }))) return undefined;
    return { summary: 'changes the password', endsSessions: true };
  },
  invitesFriend(_me, _random, words) {
    const address = `${words.replace(' ', '-')}@example.com`;
    if (!pressIfEnabled(api.account.sendReferralEmail({ data: { emailAddresses: [address] } })))
      return undefined;
    return { summary: 'invites a friend by e-mail' };
  },
  /** When the customer logs out, the member of staff is signed in again. */
  logsInAsCustomer({ isStaff }, random) {
    const customer = random.pick(members());
    // `isStaff` is tested before the press, so other members never send this request.
    if (!isStaff || !pressIfEnabled(app.loginAsCustomer({ data: { email: customer.email } })))
      return undefined;
    // To the caller this is a sign-out followed by a sign-in under the customer's id.
    return { summary: `goes on as ${customer.name}`, signsOut: true, logsInAs: customer.id };
  },
  switchesEmails(me) {
    openSwitches();
    // The stored value is reversed, and a value that is missing counts as off, so the first switch
    // turns e-mails on.
    const hasAcceptedMarketingComms = !selectors.getAccountSettings(state()).hasAcceptedMarketingComms;
    const data = { hasAcceptedMarketingComms };
    const switching = app.account.updateMarketingAgreement({ data, showToast: true });
    press(switching, ({ members }) => hasFields(members.get(me.id).settings, data));
    return { summary: `switches e-mails ${hasAcceptedMarketingComms ? 'on' : 'off'}` };
  },
  switchesPushes(me) {
    openSwitches();
    const stored = selectors.getAccountPushNotificationSubscriptions(state());
    // Asks whether the setting is there at all, not whether it is on. A stored `false` passes and
    // is switched to `true`, while missing subscriptions end the step.
    if (!('messages' in stored)) return undefined;
    const data = { messages: !stored.messages };
    const switching = api.account.updatePushNotificationSubscriptions({ data });
    press(switching, ({ members }) => members.get(me.id).subscriptions.messages === data.messages);
    return { summary: `switches pushes about messages ${data.messages ? 'on' : 'off'}` };
  },
} satisfies Record<string, Step>;
