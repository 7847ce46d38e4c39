import { actions } from '../../../../app/actions/actions';
import { selectors } from '../../../../app/selectors/selectors';
import { open, press, pressOnce, state } from '../hand';
import { pages } from '../pages';
import { datesOf, freshDates, ofOwner, openSits, type Step } from './step';

const { api } = actions;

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
} satisfies Record<string, Step>;
