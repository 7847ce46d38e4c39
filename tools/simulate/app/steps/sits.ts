import { actions } from '../../../../app/actions/actions';
import { selectors } from '../../../../app/selectors/selectors';
import type { Means } from '../../types';
import { pages } from '../pages';
import { open, press, pressOnce, state } from '../store';
import { datesOf, freshDates, holdsAll, ofOwner, openSits, type Step } from './step';

const { api } = actions;

export const sits = {
  publishesDates: ofOwner((me, random) => {
    const dates = freshDates(random);
    const { listingId = '' } = me;
    open({ scene: 'DatesNew', params: { listingId } }, api.owner.loadOpenAssignments());
    const publishing = api.owner.createListingOpenAssignment({
      id: listingId,
      data: { ...dates, listingId },
    });
    const isPublished: Means = ({ sits }) => sits.all().some((sit) => !sit.isDeleted && holdsAll(sit, dates));
    if (!pressOnce(publishing, isPublished)) return undefined;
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
      if (!pressOnce(removal, ({ sits }) => sits.find(String(id))?.isDeleted)) return undefined;
      return { says: `deletes the dates ${id}` };
    }
    const data = { ...sit, ...dates, id, listingId };
    const isMoved: Means = ({ sits }) => holdsAll(sits.find(String(id)), dates);
    if (!pressOnce(api.owner.updateListingOpenAssignment({ data }), isMoved)) return undefined;
    return { says: `moves the dates ${id} to ${datesOf(dates)}` };
  }),
  pausesDates: ofOwner((me, random) => {
    const sits = openSits(me);
    if (!sits.length) return undefined;
    const { id, listingId = '' } = random.pick(sits);
    pages.sit(id, listingId);
    const sit = selectors.app.getAssignmentForEditing(state(), id);
    const data = { ...sit, id, listingId };
    const isReviewing = !sit?.isReviewing;
    press(
      isReviewing ? api.owner.pauseOpenAssignment({ data }) : api.owner.resumeOpenAssignment({ data }),
      ({ sits }) => holdsAll(sits.find(String(id)), { isReviewing }),
    );
    return { says: `${isReviewing ? 'pauses' : 'resumes'} the dates ${id}` };
  }),
} satisfies Record<string, Step>;
