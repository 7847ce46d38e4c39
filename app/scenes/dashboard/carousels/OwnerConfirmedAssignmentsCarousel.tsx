/*
 * Builds the owner's carousel of confirmed sits from three lists in the store. Current and
 * upcoming sits become one entry each, with a countdown, and open the sit's own scene. Past sits
 * are gathered in a single last entry, which opens a modal. `SitsCarousel` draws the title lines
 * and the cards, so the work here is to choose the entries and their order.
 */
import { memo } from 'react';
import { actions } from '../../../actions/actions';
import { Palette } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { SitParams } from '../../../model/navigation/params/common';
import type { Assignment } from '../../../model/records/assignments';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { OWNER_CARD_HEIGHT } from '../shared/cardGeometry';
import { OwnerConfirmedAssignmentCard } from '../shared/OwnerConfirmedAssignmentCard';
import { countdown } from './countdown';
import { PastSitsCard } from './PastSitsCard';
import { type SitEntry, SitsCarousel } from './SitsCarousel';

const { modal, modalNavigate } = actions.app.navigation;

type Phase = 'current' | 'upcoming';

/** "My sitters": the current and upcoming sits, then one card for all past ones. */
export function OwnerConfirmedAssignmentsCarousel() {
  const current = useAppSelector(selectors.getOwnerCurrentAssignments);
  const upcoming = useAppSelector(selectors.getOwnerUpcomingAssignments);
  const past = useAppSelector(selectors.getOwnerPastAssignments);

  // Takes the phase first and the sit second, so that the inner function can be handed to `map`.
  // The phase is part of the key: sit 7 gets `current7` or `upcoming7`, and neither can clash with
  // the key `past`. Without a `countdownColor`, as for current sits, the carousel falls back to
  // the primary colour.
  const entryOf =
    (assignmentType: Phase, title: string, countdownColor?: string) =>
    (sit: Assignment): SitEntry => ({
      key: `${assignmentType}${sit.id}`,
      title,
      countdown: countdown('owner', assignmentType, sit),
      countdownColor,
      card: <ConfirmedSit sit={sit} assignmentType={assignmentType} />,
    });

  const entries = [
    ...current.map(entryOf('current', texts.title.currentSitter)),
    ...upcoming.map(entryOf('upcoming', texts.title.upcomingSitter, Palette.Utility.Grey.color())),
  ];
  // This is pushed after the other entries are in place, which keeps it last. With no past sits
  // there is no such card.
  if (past.length > 0) {
    entries.push({ key: 'past', title: texts.title.pastSitters, card: <PastSitters sits={past} /> });
  }
  return <SitsCarousel capitals title={texts.title.mySitters} entries={entries} />;
}

type ConfirmedSitProps = { sit: Assignment; assignmentType: Phase };

/**
 * The carousel renders again when any of its lists changes; `memo` lets a card skip that while its
 * sit and phase stay the same.
 */
const ConfirmedSit = memo(function ConfirmedSit({ sit, assignmentType }: ConfirmedSitProps) {
  const dispatch = useAppDispatch();
  // The phase is added to the params that the card derives from the sit, because the card itself
  // doesn't know it.
  const open = (params: SitParams) =>
    dispatch(modalNavigate({ scene: 'OwnerAssignment', params: { ...params, assignmentType } }));
  return <OwnerConfirmedAssignmentCard sit={sit} onItemPress={open} />;
});

/**
 * The totals come from selectors of their own and not from the length of `sits`, which decides
 * just between the two layouts. `petsCount` isn't shown as a total but fills in the first caption.
 */
function PastSitters({ sits }: { sits: readonly Assignment[] }) {
  const dispatch = useAppDispatch();
  const sitsCount = useAppSelector(selectors.getOwnerPastAssignmentsCount);
  const sittersCount = useAppSelector(selectors.app.getUniquePastSittersCount);
  const petsCount = useAppSelector(selectors.app.getOwnerPetsCount);
  const open = () => dispatch(modal({ scene: 'PastSitters' }));

  // A single past sit is shown as itself. A press still opens the list of past sitters, because
  // `open` ignores the params that the card passes to it.
  if (sits.length === 1) return <OwnerConfirmedAssignmentCard sit={sits[0]} onItemPress={open} />;
  return (
    <PastSitsCard
      totals={[
        { count: sittersCount, caption: texts.format(texts.text.sittersLookedAfterMyPetsAndHome, petsCount) },
        { count: sitsCount, caption: texts.text.numberOfDatesBeenAway },
      ]}
      buttonText={texts.button.viewAllPastSitters}
      height={OWNER_CARD_HEIGHT}
      onPress={open}
    />
  );
}
