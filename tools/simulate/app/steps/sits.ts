import { actions } from '../../../../app/actions/actions';
import { selectors } from '../../../../app/selectors/selectors';
import type { EffectCheck } from '../../types';
import { pages } from '../pages';
import { open, press, pressIfEnabled, state } from '../store';
import { datesOf, hasFields, ofOwner, openSits, type Step, unusedDates } from './step';

const { api } = actions;

export const sits = {
  publishesDates: ofOwner((me, random) => {
    const dates = unusedDates(random);
    const { listingId = '' } = me;
    open({ scene: 'DatesNew', params: { listingId } }, api.owner.loadOpenAssignments());
    const publishing = api.owner.createListingOpenAssignment({
      id: listingId,
      data: { ...dates, listingId },
    });
    const isPublished: EffectCheck = ({ sits }) =>
      sits.all().some((sit) => !sit.isDeleted && hasFields(sit, dates));
    if (!pressIfEnabled(publishing, isPublished)) return undefined;
    return { summary: `publishes ${datesOf(dates)}` };
  }),
  changesDates: ofOwner((me, random) => {
    const sits = openSits(me);
    if (!sits.length) return undefined;
    const { id, listingId = '' } = random.pick(sits);
    const sit = selectors.app.getAssignmentForEditing(state(), id);
    open({ scene: 'DatesEdit', params: { assignmentId: id, listingId } });
    const dates = unusedDates(random);
    if (random.chance(0.2)) {
      const removal = api.owner.removeListingOpenAssignment({ data: { listingId, id, sit } });
      if (!pressIfEnabled(removal, ({ sits }) => sits.find(String(id))?.isDeleted)) return undefined;
      return { summary: `deletes the dates ${id}` };
    }
    const data = { ...sit, ...dates, id, listingId };
    const isMoved: EffectCheck = ({ sits }) => hasFields(sits.find(String(id)), dates);
    if (!pressIfEnabled(api.owner.updateListingOpenAssignment({ data }), isMoved)) return undefined;
    return { summary: `moves the dates ${id} to ${datesOf(dates)}` };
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
      ({ sits }) => hasFields(sits.find(String(id)), { isReviewing }),
    );
    return { summary: `${isReviewing ? 'pauses' : 'resumes'} the dates ${id}` };
  }),
} satisfies Record<string, Step>;
