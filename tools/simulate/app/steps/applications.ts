/*
 * Plays the two ways to start a conversation about dates: a sitter applies to an owner, or an
 * owner invites a sitter. Both save a draft in the app's store while going through the pages for
 * dates, message and preview, and both end at the same send button. Sending reads the scene on top
 * and the draft behind it, so it works only while a preview is on screen. Some runs stop at the
 * preview, which leaves the draft for a later step to send.
 */
import { actions } from '../../../../app/actions/actions';
import { isClosed } from '../../../../app/model/applicationGroups';
import { selectors } from '../../../../app/selectors/selectors';
import type { Person, StepResult } from '../../types';
import { pages } from '../pages';
import { contactsOf, open, pressIfEnabled, state, store, topScene } from '../store';
import { datesOf, ofOwner, ofSitter, openSits, type Step, unusedDates } from './step';

const { app } = actions;

/** Presses the button that sends an application or an invitation, if its preview is on screen. */
export function confirmAndSend(me: Person): StepResult {
  // The scene on top decides what is sent. On any other scene there is nothing to press and the
  // result is undefined.
  const top = topScene();
  if (top?.routeName === 'ApplicationPreview') {
    const { listingId = '' } = top.params as { listingId?: string };
    const draft = selectors.app.getApplication(state(), listingId);
    const { ownerId } = selectors.getSearchListing(state(), listingId);
    const { profileId } = me;
    // The request goes out under the first chosen sit: with the assignments 12 and 15 in the
    // draft, its `id` is 12. A draft without assignments can't be sent.
    const [first] = draft?.assignments ?? [];
    if (!first || !ownerId || !profileId) return undefined;
    const sending = app.sitter.createApplication({ id: first, data: { listingId, ownerId, profileId } });
    return pressIfEnabled(sending) ? { summary: 'confirms and sends' } : undefined;
  }
  if (top?.routeName === 'InvitationPreview') {
    const { profileId = '', listingId = '', ownerId, sitterId = '' } = top.params as Record<string, string>;
    // The draft is only tested for being there. The identifiers in the request come from the
    // parameters of the scene.
    if (!selectors.app.getOwnerProfileInvitation(state(), profileId, listingId)) return undefined;
    const data = { sitterId, profileId, listingId, ownerId };
    const sending = app.owner.createInvitation({ id: profileId, data });
    return pressIfEnabled(sending) ? { summary: 'confirms and sends' } : undefined;
  }
  return undefined;
}

export const applications = {
  applies: ofSitter((me, random, words) => {
    const [owner] = contactsOf(me);
    const listingId = owner.listingId ?? '';
    if (!pages.listing(listingId, owner.id)) return undefined;
    const { openAssignments = [] } = selectors.getSearchListing(state(), listingId);
    const taken = selectors.getSitterOwnerApplicationsInvitations(state(), owner.id);
    // A closed application doesn't block a new one. With open sits 1, 2 and 3, a running
    // application for 2 and a closed one for 3, the sitter can apply for 1 and 3.
    const free = openAssignments.filter(
      ({ id }) => !taken.some((one) => !isClosed(one) && String(one.assignmentId) === String(id)),
    );
    if (!free.length) return undefined;
    // Three times in ten the sitter asks for all free sits at once, otherwise for a single one.
    const chosen = random.chance(0.3) ? free : [random.pick(free)];
    store.dispatch(
      app.sitter.updateApplication({ data: { listingId, assignments: chosen.map(({ id }) => id) } }),
    );
    // What `open` returns here goes along to the preview as its `callerScene`.
    const callerScene = open({ scene: 'ApplicationMessage', params: { listingId } });
    store.dispatch(app.sitter.updateApplicationMessage({ data: { listingId, message: words } }));
    open({ scene: 'ApplicationPreview', params: { listingId, callerScene } });
    const writes = { kind: 'application', words, by: me.id, to: owner.id } as const;
    const summary = `writes "${words}" to apply for ${chosen.map(datesOf).join(', ')}`;
    // One time in five the step ends with the preview open. Otherwise it sends at once, which
    // relies on the preview having just become the top scene.
    return random.chance(0.2)
      ? { summary, writes }
      : { summary: `${summary}, and ${confirmAndSend(me)?.summary ?? 'finds the button busy'}`, writes };
  }),
  invites: ofOwner((me, random, words) => {
    const sitter = random.pick(contactsOf(me));
    const { listingId = '', id: ownerId } = me;
    const { profileId = '', id: sitterId } = sitter;
    const parties = { profileId, listingId, ownerId, sitterId };
    const sits = openSits(me);
    // An owner without open sits can only offer private dates. With open sits, the odds are 0.4
    // for private dates, 0.6 × 0.3 = 0.18 for all sits and 0.42 for one of them.
    const isPrivate = !sits.length || random.chance(0.4);
    const chosen = isPrivate ? unusedDates(random) : random.chance(0.3) ? sits : [random.pick(sits)];
    const callerScene = open({ scene: 'InvitationAssignmentsSelect', params: parties });
    // An array means existing sits, named by their ids. A single object means new dates, which
    // have no id yet and so travel as `newAssignment` beside an empty list.
    const dates = Array.isArray(chosen)
      ? { assignments: chosen.map(({ id }) => id) }
      : { assignments: [], newAssignment: chosen };
    store.dispatch(app.owner.updateInvitation({ data: { ...parties, ...dates } }));
    open({ scene: 'InvitationMessage', params: { ...parties, callerScene } });
    store.dispatch(app.owner.updateInvitationMessage({ data: { profileId, listingId, message: words } }));
    open({ scene: 'InvitationPreview', params: { ...parties, callerScene } });
    const writes = { kind: 'invitation', words, by: me.id, to: sitterId } as const;
    const summary = `writes "${words}" to invite ${sitter.name} to ${Array.isArray(chosen) ? chosen.map(datesOf).join(', ') : `new private dates, ${datesOf(chosen)}`}`;
    return random.chance(0.2)
      ? { summary, writes }
      : { summary: `${summary}, and ${confirmAndSend(me)?.summary ?? 'finds the button busy'}`, writes };
  }),
  confirmsAndSends: confirmAndSend,
} satisfies Record<string, Step>;
