/*
 * Turns the owner's sits without a sitter into carousel entries, in the order of the selector,
 * with a title and a pending state that both follow from `kindOfDates`.
 */
import { useAppSelector } from '../../../hooks/useAppSelector';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { OpenAssignmentCard } from './OpenAssignmentCard';
import { kindOfDates } from './openDates';
import { SitsCarousel } from './SitsCarousel';

/**
 * The keys are the results of `kindOfDates`, so a new kind needs a title here.
 */
const TITLES = {
  open: texts.title.publishedDate,
  invites: texts.title.invitedDate,
  pending: texts.title.unpublishedDate,
};

/** "My dates": those that have no sitter yet, the earliest first. */
export function OwnerOpenAssignmentsCarousel() {
  const sits = useAppSelector(selectors.getOwnerOpenAssignments);
  const listings = useAppSelector(selectors.getOwnerListings);

  const entries = sits.map((sit) => {
    // The listings are needed because the kind depends on whether the sit's own listing has been
    // published.
    const kind = kindOfDates(sit, listings);
    return {
      key: sit.id,
      title: TITLES[kind],
      card: <OpenAssignmentCard sit={sit} isPending={kind === 'pending'} />,
    };
  });
  return <SitsCarousel capitals title={texts.title.myDates} entries={entries} />;
}
