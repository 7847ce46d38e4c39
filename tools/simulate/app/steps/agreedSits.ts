/*
 * Walks a member through what can still happen to a sit that both sides have agreed on. A step
 * picks one of the member's upcoming sits from the app's state, opens the pages that lead to the
 * button, and then presses it together with a check on the marketplace's records. It returns
 * undefined if there is no sit to pick or the press doesn't go through, so a summary always stands
 * for a press that was made. The owner's paths go through the page of the sit first, and the
 * identifiers used there are passed on to the next page.
 */
import { actions } from '../../../../app/actions/actions';
import { selectors } from '../../../../app/selectors/selectors';
import type { EffectCheck, Person } from '../../types';
import { open, pressIfEnabled, state } from '../store';
import { ofOwner, type Step } from './step';

const { api } = actions;

/**
 * One of these flags is enough for an application to count as closed in `tellsOtherApplicants`.
 */
const CLOSED = ['hasOwnerDeclined', 'hasOwnerCancelled', 'hasSitterDeclined', 'hasSitterCancelled'] as const;

const agreedSits = ({ side }: Person) =>
  side === 'owner'
    ? selectors.getOwnerUpcomingAssignments(state())
    : selectors.getSitterProfileUpcomingAssignments(state());

/** Opens the owner's page of a confirmed sit, where the steps below begin. */
function openSit(id: string, listingId: string) {
  // The scene knows the sit as `assignmentId`, while the loads and requests for the owner want
  // `id`. Callers get this object back and add `id` themselves where a request needs it.
  const ids = { assignmentId: id, listingId };
  const loads = [
    api.owner.loadAssignment({ data: { id, listingId } }),
    api.owner.loadWelcomeGuide({ data: { listingId } }),
  ];
  open({ scene: 'OwnerAssignment', params: ids }, ...loads);
  return ids;
}

/** Steps between the confirmation of a sit and its first day. */
export const agreed = {
  unconfirmsSit: ofOwner((me, random) => {
    const sits = agreedSits(me);
    if (!sits.length) return undefined;
    const { id, listingId = '', sitterId } = random.pick(sits);
    const ids = openSit(id, listingId);
    open({ scene: 'AssignmentUnconfirm', params: { ...ids, applicationId: null } });
    const data = { ...ids, id, applicationId: null, sitterId };
    // The press has worked once the sit at the marketplace no longer has a `profileId`.
    const isOpen: EffectCheck = ({ sits }) => !sits.get(String(id)).profileId;
    if (!pressIfEnabled(api.owner.unconfirmConfirmedAssignment({ data }), isOpen)) return undefined;
    return { summary: `takes the sit ${id} back from its sitter` };
  }),

  tellsOtherApplicants: ofOwner((me, random) => {
    const sits = agreedSits(me);
    if (!sits.length) return undefined;
    const { id, listingId = '' } = random.pick(sits);
    const ids = openSit(id, listingId);
    open({ scene: 'ApplicationsBatchDecline', params: ids });
    const data = { ...ids, id };
    const areClosed: EffectCheck = (marketplace) => {
      const { profileId } = marketplace.sits.get(String(id));
      // If the sit belongs to profile 7 and profiles 7, 8 and 9 applied, only 8 and 9 are looked
      // at, and both must be closed. With no other applicants the list is empty and `every` is
      // true straight away.
      const others = marketplace.applicationsFor(String(id)).filter((one) => one.profileId !== profileId);
      return others.every((one) => CLOSED.some((flag) => one[flag]));
    };
    if (!pressIfEnabled(api.owner.notifyConfirmedAssignmentUnconfirmedApplicants({ data }), areClosed))
      return undefined;
    return { summary: `tells all others who applied for the sit ${id}` };
  }),

  sharesOrRequestsGuide(me, random) {
    const sits = agreedSits(me);
    if (!sits.length) return undefined;
    const { id, listingId = '' } = random.pick(sits);
    const data = { assignmentId: id };
    if (me.side === 'owner') {
      const { welcomeGuideStatus } = selectors.getOwnerAssignment(state(), id);
      // A guide for this sit is created only if it has no status yet.
      const details = welcomeGuideStatus ? [] : [api.owner.createAssignmentWelcomeGuide({ data })];
      // `openSit` runs first because it is an argument, so the page of the sit is opened before
      // the page of its guide.
      open({ scene: 'OwnerWelcomeGuide', params: openSit(id, listingId) }, ...details);
      const isShared: EffectCheck = ({ sits }) => sits.get(String(id)).guide?.shared;
      if (
        welcomeGuideStatus?.publishedAt ||
        !pressIfEnabled(api.owner.shareAssignmentWelcomeGuide({ data }), isShared)
      )
        return undefined;
      return { summary: `shares the welcome guide for the sit ${id}` };
    }
    open(
      { scene: 'SitterAssignment', params: { assignmentId: id, listingId } },
      api.sitter.loadAssignment({ data: { id } }),
      api.sitter.loadAssignmentWelcomeGuide({ data: { id } }),
    );
    // An assignment or status that isn't there gives an empty object. Both fields are then
    // undefined, and the request goes ahead.
    const { publishedAt, requested } = selectors.getSitterAssignment(state(), id)?.welcomeGuideStatus ?? {};
    const isWanted: EffectCheck = ({ sits }) => sits.get(String(id)).guide?.requested;
    // The press stands last, so a guide that is already published or requested ends the step
    // before anything is sent.
    if (
      publishedAt ||
      requested ||
      !pressIfEnabled(api.sitter.requestAssignmentWelcomeGuide({ data }), isWanted)
    )
      return undefined;
    return { summary: `asks for the welcome guide of the sit ${id}` };
  },
} satisfies Record<string, Step>;
