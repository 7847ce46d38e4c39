import { actions } from '../../../../app/actions/actions';
import { giveFeedback, requestFeedback, requestReview } from '../../../../app/actions/opinions';
import { selectors } from '../../../../app/selectors/selectors';
import { contactsOf, open, press, pressOnce, state, store } from '../hand';
import { pages } from '../pages';
import { datesOf, freshDates, ofOwner, openSits, type Step } from './step';

const { api, app } = actions;

export const sits = {
  publishesDates: ofOwner((me, random) => {
    const dates = freshDates(random);
    const { listingId = '' } = me;
    open({ scene: 'DatesNew', params: { listingId } }, api.owner.loadOpenAssignments());
    if (!pressOnce(api.owner.createListingOpenAssignment({ id: listingId, data: { ...dates, listingId } })))
      return undefined;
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
      const removal = api.owner.removeListingOpenAssignment({ data: { listingId, id, sit } });
      if (!pressOnce(removal)) return undefined;
      return { says: `deletes the dates ${id}` };
    }
    const data = { ...sit, ...dates, id, listingId, dateChanged: true };
    if (!pressOnce(api.owner.updateListingOpenAssignment({ data }))) return undefined;
    return { says: `moves the dates ${id} to ${datesOf(dates)}` };
  }),
  pausesDates: ofOwner((me, random) => {
    const sits = openSits(me);
    if (!sits.length) return undefined;
    const { id, listingId = '' } = random.pick(sits);
    pages.sit(id, listingId);
    const sit = selectors.app.getAssignmentForEditing(state(), id);
    const data = { ...sit, id, listingId };
    press(
      sit?.isReviewing ? api.owner.resumeOpenAssignment({ data }) : api.owner.pauseOpenAssignment({ data }),
    );
    return { says: `${sit?.isReviewing ? 'resumes' : 'pauses'} the dates ${id}` };
  }),

  givesOpinion(me, random, words) {
    store.dispatch(app[me.side].loadPastAssignments());
    const isOwner = me.side === 'owner';
    const past = isOwner
      ? selectors.getOwnerPastAssignments(state())
      : selectors.getSitterProfilePastAssignments(state());
    if (!past.length) return undefined;
    const { id: assignmentId, listingId = '', review, feedback } = random.pick(past);
    const ids = { assignmentId, listingId };
    if (isOwner ? review : feedback) {
      press(isOwner ? requestFeedback(ids) : requestReview(ids));
      return { says: `asks for the other's opinion on the sit ${assignmentId}` };
    }
    const writes = { kind: 'opinion', words, by: me.id, to: contactsOf(me)[0].id } as const;
    if (isOwner) {
      const scores = { organised: 5, reliable: 5, selfSufficient: 4, tidy: 5, petCare: 5 };
      store.dispatch(app.owner.updateReview({ data: { assignmentId, review: scores } }));
      store.dispatch(app.owner.updateReviewMessage({ data: { assignmentId, message: words } }));
      const review = api.owner.createPastAssignmentReview({
        data: { ...ids, description: words, ...scores },
      });
      if (!pressOnce(review)) return undefined;
    } else {
      store.dispatch(app.sitter.updateFeedback({ data: { assignmentId, rating: 4 } }));
      store.dispatch(app.sitter.updateFeedbackMessage({ data: { assignmentId, message: words } }));
      press(giveFeedback(ids, { description: words, recommended: 4 }));
    }
    return { says: `sends the opinion "${words}" on the sit ${assignmentId}`, writes };
  },
} satisfies Record<string, Step>;
