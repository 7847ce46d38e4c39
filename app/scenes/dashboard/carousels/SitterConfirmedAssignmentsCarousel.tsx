/*
 * Builds the sitter's carousel of confirmed sits. Current and upcoming sits each get a card with a
 * countdown that opens the sit's scene, and one closing card stands for the past. That card
 * usually shows a total and, where there are reviews, the average score. The entries go to
 * `SitsCarousel`, which handles their titles and movement.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { SitParams } from '../../../model/navigation/params/common';
import type { Assignment } from '../../../model/records/assignments';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { Score } from '../../../widgets/StarRating';
import { SITTER_CARD_HEIGHT } from '../shared/cardGeometry';
import { SitterConfirmedAssignmentCard } from '../shared/SitterConfirmedAssignmentCard';
import { countdown } from './countdown';
import { PastSitsCard } from './PastSitsCard';
import { type SitEntry, SitsCarousel } from './SitsCarousel';

const { modal, modalNavigate } = actions.app.navigation;

/** "Your sits": the current and upcoming ones, then one card for all past ones. */
export function SitterConfirmedAssignmentsCarousel() {
  const current = useAppSelector(selectors.getSitterProfileCurrentAssignments);
  const upcoming = useAppSelector(selectors.getSitterProfileUpcomingAssignments);
  // Takes just the first past sit. For an empty list it is undefined, and the card for past sits
  // is then left out.
  const [lastSit] = useAppSelector(selectors.getSitterProfilePastAssignments);

  // The phase keeps the keys apart from each other and from `past`. No `countdownColor` is set, so
  // both phases show their countdown in the carousel's primary colour.
  const entryOf =
    (phase: 'current' | 'upcoming', title: string) =>
    (sit: Assignment): SitEntry => ({
      key: `${phase}${sit.id}`,
      title,
      countdown: countdown('sitter', phase, sit),
      card: <ConfirmedSit sit={sit} />,
    });

  const entries = [
    ...current.map(entryOf('current', texts.title.currentSit)),
    ...upcoming.map(entryOf('upcoming', texts.title.upcomingSit)),
  ];
  // Pushing this after the spread lists keeps the past at the end of the row.
  if (lastSit) {
    entries.push({ key: 'past', title: texts.title.pastSitsUppercase, card: <PastSits lastSit={lastSit} /> });
  }
  return <SitsCarousel title={texts.title.yourSits} entries={entries} />;
}

/**
 * `memo` spares the card a new render when the lists change but its own sit doesn't. Unlike the
 * owner's carousel, this one passes the sit's params on without a phase.
 */
const ConfirmedSit = memo(function ConfirmedSit({ sit }: { sit: Assignment }) {
  const dispatch = useAppDispatch();
  const open = (params: SitParams) => dispatch(modalNavigate({ scene: 'SitterAssignment', params }));
  return <SitterConfirmedAssignmentCard sit={sit} onItemPress={open} />;
});

/**
 * The total is read from its own selector, separately from the list that supplied `lastSit`, so
 * one may be there without the other.
 */
function PastSits({ lastSit }: { lastSit: Assignment }) {
  const dispatch = useAppDispatch();
  const count = useAppSelector(selectors.getSitterPastAssignmentsCount);
  const profile = useAppSelector(selectors.getSitterProfile);
  const open = () => dispatch(modal({ scene: 'PastAssignments' }));

  // If the count is missing or 0 although a past sit exists, that sit is shown in place of a total
  // of zero. A press still opens the list of past sits, because `open` ignores the params. A count
  // of 1 already gets the card with the total.
  if (!count) return <SitterConfirmedAssignmentCard sit={lastSit} onItemPress={open} />;
  // The rating needs both a review count and an average other than 0. The ternary turns a count of
  // 0 into null; with `&&` alone, the 0 itself would be rendered, which React Native doesn't allow
  // outside a text element.
  return (
    <PastSitsCard
      totals={[{ count, caption: texts.text.sitsComplete }]}
      buttonText={texts.button.viewAllPastSits}
      height={SITTER_CARD_HEIGHT}
      onPress={open}
    >
      {profile?.reviewsCount && profile.reviewsAverageScore ? (
        <View style={styles.rating}>
          <Score kind="review" rating={profile.reviewsAverageScore} />
          <Body darkGrey>{texts.text.averageReviewRate}</Body>
        </View>
      ) : null}
    </PastSitsCard>
  );
}

/**
 * `flex-start` keeps the score at its natural width instead of stretching it across the card.
 */
const styles = StyleSheet.create({
  rating: { alignItems: 'flex-start', gap: Size.Padding.Tiny, paddingTop: Size.Padding.Small },
});
