/*
 * Plays a member who uses the app: each step opens the scene it needs, reads the store as that
 * scene would, and dispatches what a press there sends. `take` is the way in; it finds who is
 * signed in and hands the step a random generator made from a seed. A step returns a description
 * of what was done, along with any words written, or undefined if there was nothing to press. Such
 * a step may still have opened a scene on its way. Applications and invitations share
 * `confirmAndSend`, which goes by the scene on top.
 */
import { actions } from '../../../app/actions/actions';
import type { ApiAction } from '../../../app/actions/actionTypes';
import type { ApplicationAddress } from '../../../app/actions/app/marketplaceData';
import { isClosed } from '../../../app/model/applicationGroups';
import { DAY, today, toISODate } from '../../../app/model/dates';
import { type Stage, stageOf } from '../../../app/scenes/conversations/shared/application/stageOf';
import { selectors } from '../../../app/selectors/selectors';
import { randomFrom } from '../../../artwork/drawing/svg';
import type { Deed, Person } from '../types';
import { contactsOf, open, press, shown, state, store, whoIsInside } from './hand';
import { conversationOf, pages } from './pages';

const { api, app } = actions;

type Random = ReturnType<typeof randomFrom>;
/** `words` are this step's own, for whatever the member writes. */
type Step = (me: Person, random: Random, words: string) => Deed;

/**
 * Cuts off the year: 2030-04-09 and 2030-04-13 read "04-09 to 04-13".
 */
const datesOf = ({ startDate, endDate }: { startDate?: string | null; endDate?: string | null }) =>
  `${startDate?.slice(5)} to ${endDate?.slice(5)}`;

/** Days that no sit of the world's beginning has. */
function freshDates(random: Random) {
  // Starts lie ten days apart and a sit lasts four, so two draws give either the same dates or
  // dates that don't overlap. A draw of 3.6 is rounded down to 3, which makes the sit run from day
  // 130 to day 134 from today.
  const from = 100 + 10 * Math.floor(random.between(0, 8));
  // With `today()` at the start of a day, the extra half day aims at noon. An hour gained or lost
  // to summer time on the way then can't move the result to a neighbouring date.
  const day = (offset: number) => toISODate(today().getTime() + offset * DAY + DAY / 2);
  return { startDate: day(from), endDate: day(from + 4) };
}

/**
 * An owner's other homes are left out, so the steps touch only dates of the listing that this
 * member is known by.
 */
const openSits = ({ listingId }: Person) =>
  selectors.getOwnerOpenAssignments(state()).filter((sit) => sit.listingId === listingId);

/**
 * For a sitter the wrapped step returns undefined before it opens or sends anything, so a caller
 * may pick any step for any member.
 */
const ofOwner =
  (step: Step): Step =>
  (me, ...given) =>
    me.side === 'owner' ? step(me, ...given) : undefined;
const ofSitter =
  (step: Step): Step =>
  (me, ...given) =>
    me.side === 'sitter' ? step(me, ...given) : undefined;

/** What the card of an application offers, by where that stands. */
const DECISIONS = {
  owner: {
    invited: { cancels: api.owner.cancelOpenAssignmentInvitation },
    requested: { unconfirms: api.owner.unconfirmOpenAssignmentApplication },
    pending: {
      confirms: api.owner.confirmOpenAssignmentApplication,
      declines: api.owner.declineOpenAssignmentApplication,
      pins: api.owner.shortlistOpenAssignmentApplication,
    },
  },
  sitter: {
    invited: { accepts: api.sitter.confirmInvitation, declines: api.sitter.declineInvitation },
    requested: { agrees: api.sitter.confirmApplication, declines: api.sitter.declineSitConfirmation },
    pending: { cancels: api.sitter.cancelApplication },
    datesChanged: {
      accepts: api.sitter.confirmAssignmentDateChange,
      declines: api.sitter.declineAssignmentDateChange,
    },
  },
};
/**
 * Partial, because a side has no decisions in some stages: an owner has none for changed dates.
 * `decides` treats a missing stage as an empty set of choices.
 */
type Decisions = Partial<Record<Stage, Record<string, (payload: { data: ApplicationAddress }) => ApiAction>>>;

/** All that members do, each as its scene does it. */
export const steps = {
  opensHome() {
    pages.home();
    return { says: 'opens the home screen' };
  },
  opensInbox() {
    pages.inbox();
    return { says: 'opens the inbox' };
  },
  opensConversation(me, random) {
    const contact = random.pick(contactsOf(me));
    pages.conversation(me, contact);
    return { says: `opens the conversation with ${contact.name}` };
  },
  goesBack() {
    store.dispatch(app.navigation.back());
    return { says: 'goes back' };
  },

  writes(me, random, words) {
    const contact = random.pick(contactsOf(me));
    const conversation = pages.conversation(me, contact);
    const draft = selectors.app.getMessageDraft(state(), conversation);
    // Text left in the box by an earlier step is kept, and the new words go on a line below it.
    const body = draft ? `${draft}\n${words}` : words;
    store.dispatch(app.messages.keepText({ data: { ...conversation, body } }));
    // Names this step's words alone, even if the body sent below also holds an older draft.
    const writes = { kind: 'text', words, by: me.id, to: contact.id } as const;
    // One time in five the text stays in the box, where `sendsWhatIsInTheBox` can find it later.
    if (random.chance(0.2)) return { says: `writes "${words}" to ${contact.name}, and leaves it`, writes };
    // Empties the box before sending. The text is safe in `body`, and without this line the sent
    // text would stay behind as a draft and could be sent again.
    store.dispatch(app.messages.keepText({ data: { ...conversation, body: '' } }));
    store.dispatch(app.messages.sendMessage({ data: { ...conversation, body } }));
    return { says: `sends ${JSON.stringify(body)} to ${contact.name}`, writes };
  },
  sendsWhatIsInTheBox(me, random) {
    const contact = random.pick(contactsOf(me));
    const conversation = conversationOf(me, contact);
    // Checked before the conversation opens, so an empty box leaves the member on the scene where
    // they were.
    if (!selectors.app.getMessageDraft(state(), conversation)) return undefined;
    pages.conversation(me, contact);
    // Read again, because opening the conversation has dispatched actions since the check.
    const body = selectors.app.getMessageDraft(state(), conversation);
    store.dispatch(app.messages.keepText({ data: { ...conversation, body: '' } }));
    store.dispatch(app.messages.sendMessage({ data: { ...conversation, body } }));
    return { says: `sends ${JSON.stringify(body)} to ${contact.name}` };
  },

  applies: ofSitter((me, random, words) => {
    const [owner] = contactsOf(me);
    const listingId = owner.listingId ?? '';
    // Goes no further until the sitter's applications and invitations are known. Otherwise `taken`
    // could be incomplete, and dates already applied for would look free.
    if (!pages.listing(listingId, owner.id)) return undefined;
    const { openAssignments = [] } = selectors.getSearchListing(state(), listingId);
    const taken = selectors.getSitterOwnerApplicationsInvitations(state(), owner.id);
    // A closed application doesn't block its dates. If the home has dates 4, 5 and 6, with a
    // running application for 5 and a closed one for 6, then 4 and 6 are free. Ids are compared as
    // strings, so 5 and "5" count as the same.
    const free = openAssignments.filter(
      ({ id }) => !taken.some((one) => !isClosed(one) && String(one.assignmentId) === String(id)),
    );
    if (!free.length) return undefined;
    // Three times in ten a single application covers all free dates, otherwise just one of them.
    const chosen = random.chance(0.3) ? free : [random.pick(free)];
    store.dispatch(
      app.sitter.updateApplication({ data: { listingId, assignments: chosen.map(({ id }) => id) } }),
    );
    const callerScene = open({ scene: 'ApplicationMessage', params: { listingId } });
    store.dispatch(app.sitter.updateApplicationMessage({ data: { listingId, message: words } }));
    open({ scene: 'ApplicationPreview', params: { listingId, callerScene } });
    const writes = { kind: 'application', words, by: me.id, to: owner.id } as const;
    const says = `writes "${words}" to apply for ${chosen.map(datesOf).join(', ')}`;
    // The call inside the text is what sends the application. It has to stay after the preview has
    // opened, because it acts on the scene on top. In the other case the draft remains, with the
    // preview still open.
    return random.chance(0.2)
      ? { says, writes }
      : { says: `${says}, and ${confirmAndSend(me)?.says}`, writes };
  }),
  invites: ofOwner((me, random, words) => {
    const sitter = random.pick(contactsOf(me));
    const { listingId = '', id: ownerId } = me;
    const { profileId = '', id: sitterId } = sitter;
    const parties = { profileId, listingId, ownerId, sitterId };
    const open_ = openSits(me);
    // Without open dates there is no choice but new ones. With open dates, four invitations in ten
    // are still for new, private dates.
    const isPrivate = !open_.length || random.chance(0.4);
    const chosen = isPrivate ? freshDates(random) : random.pick(open_);
    const callerScene = open({ scene: 'InvitationAssignmentsSelect', params: parties });
    // An `id` tells existing dates from new ones, as `freshDates` returns none. Existing dates are
    // passed by id; new ones go along whole, next to an empty list.
    const dates = 'id' in chosen ? { assignments: [chosen.id] } : { assignments: [], newAssignment: chosen };
    store.dispatch(app.owner.updateInvitation({ data: { ...parties, ...dates } }));
    open({ scene: 'InvitationMessage', params: { ...parties, callerScene } });
    store.dispatch(app.owner.updateInvitationMessage({ data: { profileId, listingId, message: words } }));
    open({ scene: 'InvitationPreview', params: { ...parties, callerScene } });
    const writes = { kind: 'invitation', words, by: me.id, to: sitterId } as const;
    const says = `writes "${words}" to invite ${sitter.name} to ${isPrivate ? 'new private dates, ' : ''}${datesOf(chosen)}`;
    return random.chance(0.2)
      ? { says, writes }
      : { says: `${says}, and ${confirmAndSend(me)?.says}`, writes };
  }),
  confirmsAndSends: (me) => confirmAndSend(me),

  decides(me, random) {
    const contact = random.pick(contactsOf(me));
    pages.conversation(me, contact);
    const offered: Decisions = DECISIONS[me.side];
    const isOwner = me.side === 'owner';
    const applications = isOwner
      ? selectors.getOwnerSitterApplicationsInvitations(state(), contact.profileId ?? '')
      : selectors.getSitterOwnerApplicationsInvitations(state(), contact.id);
    // Makes one choice of each pair of application and button. An owner with one pending and one
    // invited application has four choices, three of them for the pending one, so applications
    // with more buttons come up more often.
    const choices = applications.flatMap((application) =>
      Object.entries(offered[stageOf(application, false)] ?? {}).map(([verb, decide]) => ({
        ...{ application, verb, decide },
      })),
    );
    if (!choices.length) return undefined;
    const { application, verb, decide } = random.pick(choices);
    const { id, assignmentId = '', listingId = '' } = application;
    // The two sides keep their applications apart in the store, so the record must be read with
    // the selector of the member's own side.
    const record = isOwner
      ? selectors.app.getOwnerApplicationForEditing(state(), id)
      : selectors.app.getSitterApplicationForEditing(state(), id);
    // The ids come last and so win over those in the record. If the store has no record, the
    // spread adds nothing and the ids still go out.
    press(decide({ data: { ...record, id, assignmentId, listingId } }));
    return {
      says: `${verb} ${application.isInvited ? 'invitation' : 'application'} ${id} with ${contact.name}`,
    };
  },

  publishesDates: ofOwner((me, random) => {
    const dates = freshDates(random);
    const { listingId = '' } = me;
    open({ scene: 'DatesNew', params: { listingId } }, api.owner.loadOpenAssignments());
    press(api.owner.createListingOpenAssignment({ id: listingId, data: { ...dates, listingId } }));
    return { says: `publishes ${datesOf(dates)}` };
  }),
  changesDates: ofOwner((me, random) => {
    const sits = openSits(me);
    if (!sits.length) return undefined;
    const { id, listingId = '' } = random.pick(sits);
    const sit = selectors.app.getAssignmentForEditing(state(), id);
    open({ scene: 'DatesEdit', params: { assignmentId: id, listingId } });
    const dates = freshDates(random);
    if (random.chance(0.2)) {
      press(api.owner.removeListingOpenAssignment({ data: { listingId, id, sit } }));
      return { says: `deletes the dates ${id}` };
    }
    // The order matters: the stored sit comes first, so the new dates replace its old ones while
    // its other fields stay as they were.
    const data = { ...sit, ...dates, id, listingId, dateChanged: true };
    press(api.owner.updateListingOpenAssignment({ data }));
    return { says: `moves the dates ${id} to ${datesOf(dates)}` };
  }),
  pausesDates: ofOwner((me, random) => {
    const sits = openSits(me);
    if (!sits.length) return undefined;
    const { id, listingId = '' } = random.pick(sits);
    pages.sit(id, listingId);
    // Read once and used twice, so the text names the same action that was pressed. Without a
    // stored sit the step pauses.
    const sit = selectors.app.getAssignmentForEditing(state(), id);
    const data = { ...sit, id, listingId };
    press(
      sit?.isReviewing ? api.owner.resumeOpenAssignment({ data }) : api.owner.pauseOpenAssignment({ data }),
    );
    return { says: `${sit?.isReviewing ? 'resumes' : 'pauses'} the dates ${id}` };
  }),

  turnsHeart(me) {
    const [contact] = contactsOf(me);
    const isOwner = me.side === 'owner';
    // Owners mark a sitter's profile and sitters mark an owner's home, so the id comes from a
    // different field on each side.
    const id = (isOwner ? contact.profileId : contact.listingId) ?? '';
    const { createFavourite, removeFavourite } = api[me.side];
    // Creates both actions without sending either. The lookup below needs them to find which one
    // the member pressed last.
    const [marking, unmarking] = [createFavourite({ data: { id } }), removeFavourite({ data: { id } })];
    const isStored = isOwner
      ? selectors.isOwnerSitterProfileFavourite
      : selectors.isSitterOwnerListingFavourite;
    const lastWord = selectors.app.getLastWord(state(), marking, unmarking);
    // A last press that the store still remembers outranks the stored favourite. If the favourite
    // isn't stored yet but the last word was `marking`, the heart counts as given and this press
    // takes it back. The comparison is by identity, so it relies on getting back one of the two
    // objects passed in.
    const isMarked = lastWord ? lastWord === marking : isStored(state(), id);
    press(isMarked ? unmarking : marking);
    return { says: `${isMarked ? 'takes back' : 'gives'} a heart to ${contact.name}'s page` };
  },
  archives(me, random) {
    pages.inbox();
    // The load that `pages.inbox` has sent isn't awaited, so the choice is made from the rows in
    // the store right now.
    const rows = selectors.getInboxMessages(state());
    if (!rows.length) return undefined;
    const row = random.pick(rows);
    press(app.messages.archiveMessages({ data: [row] }));
    return { says: `archives a conversation` };
  },

  signsOut() {
    store.dispatch(app.logout());
    return { says: 'signs out', signsOut: true };
  },
} satisfies Record<string, Step>;

/** What the button at the end of an application or an invitation does. */
function confirmAndSend(me: Person): Deed {
  // What is sent depends on the scene on top, not on which drafts exist. On any scene but the two
  // previews nothing happens.
  const top = shown();
  if (top?.routeName === 'ApplicationPreview') {
    const { listingId = '' } = top.params as { listingId?: string };
    const draft = selectors.app.getApplication(state(), listingId);
    const { ownerId } = selectors.getSearchListing(state(), listingId);
    const { profileId } = me;
    const [first] = draft?.assignments ?? [];
    // The owner's id comes from the loaded home, so a home that isn't in the store stops the
    // sending, as does a draft without dates.
    if (!first || !ownerId || !profileId) return undefined;
    // The first chosen date serves as the id of the action, even if the draft has several. The
    // payload names the home and the people but carries neither the dates nor the message.
    press(app.sitter.createApplication({ id: first, data: { listingId, ownerId, profileId } }));
    return { says: 'confirms and sends' };
  }
  if (top?.routeName === 'InvitationPreview') {
    const { profileId = '', listingId = '', ownerId, sitterId = '' } = top.params as Record<string, string>;
    // Without a draft for this sitter and home there is nothing to send, even with its preview on
    // top.
    if (!selectors.app.getOwnerProfileInvitation(state(), profileId, listingId)) return undefined;
    const data = { sitterId, profileId, listingId, ownerId };
    press(app.owner.createInvitation({ id: profileId, data }));
    return { says: 'confirms and sends' };
  }
  return undefined;
}

export type StepName = keyof typeof steps;

/** Takes the step, if there is anything to press. */
export function take(name: StepName, seed: number, words: string): Deed {
  const me = whoIsInside();
  // Each call starts a new generator, so an extra draw in one step shifts the later draws of that
  // step but not those of the next one. The cast gives all steps one signature, because many
  // declare fewer parameters.
  return me && (steps[name] as Step)(me, randomFrom(seed), words);
}
