import { actions } from '../../../../app/actions/actions';
import type { ApiAction } from '../../../../app/actions/actionTypes';
import type { ApplicationAddress } from '../../../../app/actions/app/marketplaceData';
import { isClosed } from '../../../../app/model/applicationGroups';
import type { Application } from '../../../../app/model/records/assignments';
import { type Stage, stageOf } from '../../../../app/scenes/conversations/shared/application/stageOf';
import { selectors } from '../../../../app/selectors/selectors';
import type { Deed, Person } from '../../types';
import { contactsOf, open, pressOnce, shown, state, store } from '../hand';
import { pages } from '../pages';
import { datesOf, freshDates, holdsAll, ofOwner, ofSitter, openSits, type Step } from './step';

const { api, app } = actions;

/** What the card of an application offers, by where that stands, and what the application then holds. */
const DECISIONS = {
  owner: {
    invited: { cancels: [api.owner.cancelOpenAssignmentInvitation, { hasOwnerCancelled: true }] },
    requested: { unconfirms: [api.owner.unconfirmOpenAssignmentApplication, { hasOwnerConfirmed: false }] },
    pending: {
      confirms: [api.owner.confirmOpenAssignmentApplication, { hasOwnerConfirmed: true }],
      declines: [api.owner.declineOpenAssignmentApplication, { hasOwnerDeclined: true }],
      pins: [api.owner.shortlistOpenAssignmentApplication, { isShortlisted: true }],
      unpins: [api.owner.unshortlistOpenAssignmentApplication, { isShortlisted: false }],
    },
  },
  sitter: {
    invited: {
      accepts: [api.sitter.confirmInvitation, { isInvitationAcknowledged: true }],
      declines: [api.sitter.declineInvitation, { hasSitterDeclined: true }],
    },
    requested: {
      agrees: [api.sitter.confirmApplication, { hasSitterConfirmed: true }],
      declines: [api.sitter.declineSitConfirmation, { hasSitterCancelled: true }],
    },
    pending: { cancels: [api.sitter.cancelApplication, { hasSitterCancelled: true }] },
    datesChanged: {
      accepts: [api.sitter.confirmAssignmentDateChange, { hasAssignmentDatesChanged: false }],
      declines: [api.sitter.declineAssignmentDateChange, { hasSitterCancelled: true }],
    },
  },
} as const;
type Decision = readonly [
  decide: (payload: { data: ApplicationAddress }) => ApiAction,
  holds: Partial<Application>,
];
type Decisions = Partial<Record<Stage, Readonly<Record<string, Decision>>>>;

/** A pinned application can be unpinned, and no other. */
const isOffered = (verb: string, { isShortlisted }: Application) =>
  verb === 'pins' ? !isShortlisted : verb !== 'unpins' || isShortlisted;

/** What the button at the end of an application or an invitation does. */
export function confirmAndSend(me: Person): Deed {
  const top = shown();
  if (top?.routeName === 'ApplicationPreview') {
    const { listingId = '' } = top.params as { listingId?: string };
    const draft = selectors.app.getApplication(state(), listingId);
    const { ownerId } = selectors.getSearchListing(state(), listingId);
    const { profileId } = me;
    const [first] = draft?.assignments ?? [];
    if (!first || !ownerId || !profileId) return undefined;
    const sending = app.sitter.createApplication({ id: first, data: { listingId, ownerId, profileId } });
    return pressOnce(sending) ? { says: 'confirms and sends' } : undefined;
  }
  if (top?.routeName === 'InvitationPreview') {
    const { profileId = '', listingId = '', ownerId, sitterId = '' } = top.params as Record<string, string>;
    if (!selectors.app.getOwnerProfileInvitation(state(), profileId, listingId)) return undefined;
    const data = { sitterId, profileId, listingId, ownerId };
    const sending = app.owner.createInvitation({ id: profileId, data });
    return pressOnce(sending) ? { says: 'confirms and sends' } : undefined;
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
    const free = openAssignments.filter(
      ({ id }) => !taken.some((one) => !isClosed(one) && String(one.assignmentId) === String(id)),
    );
    if (!free.length) return undefined;
    const chosen = random.chance(0.3) ? free : [random.pick(free)];
    store.dispatch(
      app.sitter.updateApplication({ data: { listingId, assignments: chosen.map(({ id }) => id) } }),
    );
    const callerScene = open({ scene: 'ApplicationMessage', params: { listingId } });
    store.dispatch(app.sitter.updateApplicationMessage({ data: { listingId, message: words } }));
    open({ scene: 'ApplicationPreview', params: { listingId, callerScene } });
    const writes = { kind: 'application', words, by: me.id, to: owner.id } as const;
    const says = `writes "${words}" to apply for ${chosen.map(datesOf).join(', ')}`;
    return random.chance(0.2)
      ? { says, writes }
      : { says: `${says}, and ${confirmAndSend(me)?.says ?? 'finds the button busy'}`, writes };
  }),
  invites: ofOwner((me, random, words) => {
    const sitter = random.pick(contactsOf(me));
    const { listingId = '', id: ownerId } = me;
    const { profileId = '', id: sitterId } = sitter;
    const parties = { profileId, listingId, ownerId, sitterId };
    const open_ = openSits(me);
    const isPrivate = !open_.length || random.chance(0.4);
    const chosen = isPrivate ? freshDates(random) : random.pick(open_);
    const callerScene = open({ scene: 'InvitationAssignmentsSelect', params: parties });
    const dates = 'id' in chosen ? { assignments: [chosen.id] } : { assignments: [], newAssignment: chosen };
    store.dispatch(app.owner.updateInvitation({ data: { ...parties, ...dates } }));
    open({ scene: 'InvitationMessage', params: { ...parties, callerScene } });
    store.dispatch(app.owner.updateInvitationMessage({ data: { profileId, listingId, message: words } }));
    open({ scene: 'InvitationPreview', params: { ...parties, callerScene } });
    const writes = { kind: 'invitation', words, by: me.id, to: sitterId } as const;
    const says = `writes "${words}" to invite ${sitter.name} to ${isPrivate ? 'new private dates, ' : ''}${datesOf(chosen)}`;
    return random.chance(0.2)
      ? { says, writes }
      : { says: `${says}, and ${confirmAndSend(me)?.says ?? 'finds the button busy'}`, writes };
  }),
  confirmsAndSends: confirmAndSend,

  decides(me, random) {
    const contact = random.pick(contactsOf(me));
    pages.conversation(me, contact);
    const offered: Decisions = DECISIONS[me.side];
    const isOwner = me.side === 'owner';
    const applications = isOwner
      ? selectors.getOwnerSitterApplicationsInvitations(state(), contact.profileId ?? '')
      : selectors.getSitterOwnerApplicationsInvitations(state(), contact.id);
    const choices = applications.flatMap((application) =>
      Object.entries(offered[stageOf(application, false)] ?? {}).flatMap(([verb, [decide, holds]]) =>
        isOffered(verb, application) ? { application, verb, decide, holds } : [],
      ),
    );
    if (!choices.length) return undefined;
    const { application, verb, decide, holds } = random.pick(choices);
    const { id, assignmentId = '', listingId = '' } = application;
    const record = isOwner
      ? selectors.app.getOwnerApplicationForEditing(state(), id)
      : selectors.app.getSitterApplicationForEditing(state(), id);
    const decision = decide({ data: { ...record, id, assignmentId, listingId } });
    if (!pressOnce(decision, ({ applications }) => holdsAll(applications.find(String(id)), holds)))
      return undefined;
    return {
      says: `${verb} ${application.isInvited ? 'invitation' : 'application'} ${id} with ${contact.name}`,
    };
  },
} satisfies Record<string, Step>;
