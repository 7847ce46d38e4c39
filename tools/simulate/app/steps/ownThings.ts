import { actions } from '../../../../app/actions/actions';
import { selectors } from '../../../../app/selectors/selectors';
import type { Means } from '../../types';
import { loadSwitches, pages } from '../pages';
import { contactsOf, members, open, press, pressOnce, state, store } from '../store';
import { holdsAll, type Step } from './step';

const { api, app } = actions;

const openSwitches = () => open({ scene: 'AccountSettingsNotifications' }, loadSwitches());

/** What concerns nobody else. */
export const ownThings = {
  turnsHeart(me) {
    const [contact] = contactsOf(me);
    const isOwner = me.side === 'owner';
    const id = (isOwner ? contact.profileId : contact.listingId) ?? '';
    const { createFavourite, loadFavourites, removeFavourite } = api[me.side];
    // Whatever draws a heart asks for them.
    store.dispatch(loadFavourites());
    const [marking, unmarking] = [createFavourite({ data: { id } }), removeFavourite({ data: { id } })];
    const isStored = isOwner
      ? selectors.isOwnerSitterProfileFavourite
      : selectors.isSitterOwnerListingFavourite;
    const lastWord = selectors.app.getLastWord(state(), marking, unmarking);
    const isMarked = lastWord ? lastWord === marking : isStored(state(), id);
    const isTurned: Means = ({ members }) =>
      members.get(me.id).favourites[me.side].some((one) => String(one) === String(id)) !== isMarked;
    press(isMarked ? unmarking : marking, isTurned);
    return { says: `${isMarked ? 'takes back' : 'gives'} a heart to ${contact.name}'s page` };
  },
  clearsNotification(_me, random) {
    pages.notifications();
    const rows = selectors.getNotifications(state());
    if (!rows.length) return undefined;
    const { id = '', userId } = random.pick(rows);
    const clearing = api.notifications.clearNotification({ data: { id, userId } });
    press(clearing, ({ notifications }) => notifications.find(String(id))?.isRead !== false);
    return { says: `clears the notification ${id}` };
  },
  changesName(me, _random, words) {
    const { firstName = '', email = '', phone = '' } = selectors.getAccountSettings(state());
    const data = { firstName, lastName: words, email, phone };
    press(api.account.updateSettings({ data }), ({ members }) => holdsAll(members.get(me.id).settings, data));
    return { says: `takes the surname "${words}"` };
  },
  /** To the same, so that everybody can still sign in: it ends all other sessions as any does. */
  changesPassword({ password }) {
    if (!pressOnce(app.account.changePassword({ data: { password } }))) return undefined;
    return { says: 'changes the password', endsSessions: true };
  },
  invitesFriend(_me, _random, words) {
    const address = `${words.replace(' ', '-')}@example.com`;
    if (!pressOnce(api.account.sendReferralEmail({ data: { emailAddresses: [address] } }))) return undefined;
    return { says: 'invites a friend by e-mail' };
  },
  /** With the customer's logout the member of staff is back. */
  goesOnAsCustomer({ isStaff }, random) {
    const customer = random.pick(members());
    if (!isStaff || !pressOnce(app.loginAsCustomer({ data: { email: customer.email } }))) return undefined;
    return { says: `goes on as ${customer.name}`, signsOut: true, goesOnAs: customer.id };
  },
  switchesEmails(me) {
    openSwitches();
    const hasAcceptedMarketingComms = !selectors.getAccountSettings(state()).hasAcceptedMarketingComms;
    const data = { hasAcceptedMarketingComms };
    const switching = app.account.updateMarketingAgreement({ data, showToast: true });
    press(switching, ({ members }) => holdsAll(members.get(me.id).settings, data));
    return { says: `switches e-mails ${hasAcceptedMarketingComms ? 'on' : 'off'}` };
  },
  switchesPushes(me) {
    openSwitches();
    const stored = selectors.getAccountPushNotificationSubscriptions(state());
    if (!('messages' in stored)) return undefined;
    const data = { messages: !stored.messages };
    const switching = api.account.updatePushNotificationSubscriptions({ data });
    press(switching, ({ members }) => members.get(me.id).subscriptions.messages === data.messages);
    return { says: `switches pushes about messages ${data.messages ? 'on' : 'off'}` };
  },
} satisfies Record<string, Step>;
