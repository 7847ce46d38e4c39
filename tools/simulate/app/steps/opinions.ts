/*
 * Has members judge a past sit, ask the other side to do so, and reply to what was written about
 * them. An owner writes a `review` and receives `feedback`; for a sitter it is the reverse, and
 * much of the branching follows from that. Each step loads the past sits, picks one that fits,
 * saves drafts as the editor would, and then presses the button. The checks look for the member's
 * exact words in the marketplace's record of the sit.
 */
import { actions } from '../../../../app/actions/actions';
import { requestFeedback, requestReview, sendFeedback } from '../../../../app/actions/opinions';
import { selectors } from '../../../../app/selectors/selectors';
import type { EffectCheck, Person } from '../../types';
import { contactsOf, open, press, pressIfEnabled, state, store } from '../store';
import type { Step } from './step';

const { api, app } = actions;

function pastSits({ side }: Person) {
  // The state is read right after this load is dispatched, so the list holds whatever is there at
  // that moment.
  store.dispatch(app[side].loadPastAssignments());
  return side === 'owner'
    ? selectors.getOwnerPastAssignments(state())
    : selectors.getSitterProfilePastAssignments(state());
}

export const opinions = {
  givesOpinion(me, random, words) {
    const past = pastSits(me);
    if (!past.length) return undefined;
    const isOwner = me.side === 'owner';
    const { id: assignmentId, listingId = '', review, feedback } = random.pick(past);
    const ids = { assignmentId, listingId };
    // A member who has already given an opinion on this sit can't give another, so the step asks
    // for the other side's instead. For an owner with a `review`, that means requesting
    // `feedback`.
    if (isOwner ? review : feedback) {
      press(isOwner ? requestFeedback(ids) : requestReview(ids), ({ sits }) => {
        const sit = sits.get(String(assignmentId));
        return isOwner ? sit.feedbackRequest : sit.reviewRequest;
      });
      return { summary: `asks for the other's opinion on the sit ${assignmentId}` };
    }
    const writes = { kind: 'opinion', words, by: me.id, to: contactsOf(me)[0].id } as const;
    // It isn't enough that an opinion exists: its text must be the words of this step.
    const isThere: EffectCheck = ({ sits }) => {
      const sit = sits.get(String(assignmentId));
      return (isOwner ? sit.review : sit.feedback)?.description === words;
    };
    // The same scores go into the owner's draft and request, so that the two agree. A sitter gives
    // one number instead, and it is 4 in both places.
    const scores = { organised: 5, reliable: 5, selfSufficient: 4, tidy: 5, petCare: 5 };
    const giving = isOwner
      ? api.owner.createPastAssignmentReview({ data: { ...ids, description: words, ...scores } })
      : sendFeedback(ids, { description: words, recommended: 4 });
    // The editor doesn't open while an earlier opinion on this sit is in flight.
    if (selectors.app.getProgress(state(), giving).isRunning) return undefined;
    // Drafts are saved only after the check above, so a step that gives up leaves no half-written
    // opinion behind.
    if (isOwner) {
      store.dispatch(app.owner.updateReview({ data: { assignmentId, review: scores } }));
      store.dispatch(app.owner.updateReviewMessage({ data: { assignmentId, message: words } }));
    } else {
      store.dispatch(app.sitter.updateFeedback({ data: { assignmentId, rating: 4 } }));
      store.dispatch(app.sitter.updateFeedbackMessage({ data: { assignmentId, message: words } }));
    }
    press(giving, isThere);
    return { summary: `sends the opinion "${words}" on the sit ${assignmentId}`, writes };
  },

  answersOpinion(me, random, words) {
    const isOwner = me.side === 'owner';
    // The fields are swapped compared with `givesOpinion`: an owner answers `feedback`, a sitter
    // answers a `review`. A sit without an opinion, or with a reply already sent, is left out.
    const unanswered = pastSits(me).filter(({ review, feedback }) => {
      const opinion = isOwner ? feedback : review;
      return opinion && !opinion.replySentAt;
    });
    if (!unanswered.length) return undefined;
    const { id, listingId = '' } = random.pick(unanswered);
    if (isOwner) {
      // The owner's load and reply need the listing as well as the sit. The sitter's need just the
      // sit.
      const load = api.owner.loadAssignment({ data: { id, listingId } });
      open({ scene: 'FeedbackReplyMessage', params: { id, listingId } }, load);
      store.dispatch(app.owner.updateFeedbackReply({ data: { assignmentId: id, reply: words } }));
    } else {
      open({ scene: 'ReviewReplyMessage', params: { id } }, api.sitter.loadAssignment({ data: { id } }));
      store.dispatch(app.sitter.updateReviewReply({ data: { assignmentId: id, reply: words } }));
    }
    const data = { assignmentId: id, reply: words };
    // For a reply, `to` holds the id of the sit, not of a person.
    const writes = { kind: 'reply', words, by: me.id, to: id } as const;
    const isSent = pressIfEnabled(
      isOwner
        ? api.owner.updatePastAssignmentFeedback({ data: { ...data, listingId } })
        : api.sitter.updatePastAssignmentReview({ data }),
      ({ sits }) => {
        const sit = sits.get(String(id));
        return (isOwner ? sit.feedback : sit.review)?.reply === words;
      },
    );
    const summary = `answers the opinion on the sit ${id} with "${words}"`;
    // The reply is in the draft even if the button was busy, so `writes` is reported in both
    // cases.
    return { summary: isSent ? summary : `${summary}, and finds the button busy`, writes };
  },
} satisfies Record<string, Step>;
