/*
 * Lists, contact by contact, the steps that get a member's drafts out: first the conversation and
 * its text, then the preview of an application or invitation and its confirmation. The caller runs
 * them in order, because each scene must be open before something is sent from it.
 */
import { selectors } from '../../../app/selectors/selectors';
import type { Person, StepResult } from '../types';
import { pages } from './pages';
import { confirmAndSend } from './steps/applications';
import { sendDraft } from './steps/talk';
import { contactsOf, open, signedInMember, state } from './store';

function openDraft(me: Person, contact: Person) {
  // Puts the pair's ids together, with the contact's fields winning: a sitter brings `profileId`,
  // the owner `listingId`.
  const { listingId = '', profileId = '' } = { ...me, ...contact };
  if (me.side === 'sitter') {
    if (!selectors.app.getApplication(state(), listingId)) return;
    const callerScene = open({ scene: 'ApplicationMessage', params: { listingId } });
    open({ scene: 'ApplicationPreview', params: { listingId, callerScene } });
  } else if (selectors.app.getOwnerProfileInvitation(state(), profileId, listingId)) {
    const params = { profileId, listingId, ownerId: me.id, sitterId: contact.id };
    open({ scene: 'InvitationPreview', params });
  }
}

/** Steps that open and send all of the member's drafts. A text that has already arrived must not arrive again. */
export function getSendSteps(): (() => StepResult)[] {
  const me = signedInMember();
  if (!me || me.hasNoContacts) return [];
  return contactsOf(me).flatMap((contact) => [
    () => {
      pages.conversation(me, contact);
      return undefined;
    },
    () => sendDraft(me, contact),
    () => {
      openDraft(me, contact);
      return undefined;
    },
    () => confirmAndSend(me),
  ]);
}
