import { actions } from '../../../../app/actions/actions';
import { NOTIFICATIONS_PAGE_FILTERS } from '../../../../app/model/notifications';
import { selectors } from '../../../../app/selectors/selectors';
import { contactsOf, open, press, state } from '../hand';
import type { Step } from './step';

const { api, app } = actions;

const quietly = { forceReload: true, shadowUpdate: true, suppressError: true };
const openSwitches = () =>
  open(
    { scene: 'AccountSettingsNotifications' },
    api.account.loadSettings(quietly),
    api.account.loadPushNotificationSubscriptions(quietly),
  );

/** What concerns nobody else. */
export const ownThings = {
  turnsHeart(me) {
    const [contact] = contactsOf(me);
    const isOwner = me.side === 'owner';
    const id = (isOwner ? contact.profileId : contact.listingId) ?? '';
    const { createFavourite, removeFavourite } = api[me.side];
    const [marking, unmarking] = [createFavourite({ data: { id } }), removeFavourite({ data: { id } })];
    const isStored = isOwner
      ? selectors.isOwnerSitterProfileFavourite
      : selectors.isSitterOwnerListingFavourite;
    const lastWord = selectors.app.getLastWord(state(), marking, unmarking);
    const isMarked = lastWord ? lastWord === marking : isStored(state(), id);
    press(isMarked ? unmarking : marking);
    return { says: `${isMarked ? 'takes back' : 'gives'} a heart to ${contact.name}'s page` };
  },
  clearsNotification(_me, random) {
    const load = api.notifications.load({ filters: NOTIFICATIONS_PAGE_FILTERS, forceReload: true });
    open({ scene: 'Notifications' }, load);
    const rows = selectors.getNotifications(state());
    if (!rows.length) return undefined;
    const { id = '', userId } = random.pick(rows);
    press(api.notifications.clearNotification({ data: { id, userId } }));
    return { says: `clears the notification ${id}` };
  },
  changesName(_me, _random, words) {
    const { firstName = '', email = '', phone = '' } = selectors.getAccountSettings(state());
    press(api.account.updateSettings({ data: { firstName, lastName: words, email, phone } }));
    return { says: `takes the surname "${words}"` };
  },
  switchesEmails() {
    openSwitches();
    const hasAcceptedMarketingComms = !selectors.getAccountSettings(state()).hasAcceptedMarketingComms;
    const data = { hasAcceptedMarketingComms };
    press(app.account.updateMarketingAgreement({ data, showToast: true }));
    return { says: `switches e-mails ${hasAcceptedMarketingComms ? 'on' : 'off'}` };
  },
  switchesPushes() {
    openSwitches();
    const stored = selectors.getAccountPushNotificationSubscriptions(state());
    if (!('messages' in stored)) return undefined;
    const data = { ...stored, messages: !stored.messages };
    press(api.account.updatePushNotificationSubscriptions({ data }));
    return { says: `switches pushes about messages ${data.messages ? 'on' : 'off'}` };
  },
  savesSearch(_me, random, words) {
    const held = selectors.getSavedSearchFilters(state());
    if (held.length && random.chance(0.5)) {
      const { id } = random.pick(held);
      press(api.search.deleteListingsSavedSearch({ data: { id } }));
      return { says: `deletes the saved search ${id}` };
    }
    press(app.search.createListingsSavedSearch({ data: { name: words } }));
    return { says: `saves a search as "${words}"` };
  },
} satisfies Record<string, Step>;
