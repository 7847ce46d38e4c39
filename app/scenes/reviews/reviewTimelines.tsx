/*
 * Builds the scenes that page through reviews: those an owner gave, those a sitter got, and those
 * of a sitter whom an owner looks at. As in the feedback scenes, the items come from the store, a
 * load action fills them, and `TimeLineFixedWidth` draws them. The sitter's lists can mix sits
 * with references, so their header function and cards accept both kinds.
 */
import { actions } from '../../actions/actions';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { NoData } from '../../widgets/NoData';
import { OwnerReview, ProfileReview, SitterReview } from './cards/reviewCards';
import { namesOf } from './sitterNames';
import { ownerReviewHeader, sitterReviewHeader } from './timeline/headers';
import { TimeLineFixedWidth } from './timeline/TimeLineFixedWidth';
import { useOwnerSitTimeline, useSitterSitTimeline } from './useSitTimeline';

/**
 * Has no title, because the two scenes that use it show different ones.
 */
const OWNER_TIMELINE = { headerOf: ownerReviewHeader, CardItem: OwnerReview };
/**
 * For the sitter's own reviews. `OwnerProfileReviews` shares only the header function, as its card
 * must not offer the sitter's buttons.
 */
const SITTER_TIMELINE = {
  title: texts.title.reviewsAndReferences,
  headerOf: sitterReviewHeader,
  CardItem: SitterReview,
};

/** All past sits of an owner, with the reviews that they gave. */
export function OwnerListingReviews() {
  const testID = useScene('OwnerListingReviews');
  const sits = useAppSelector(selectors.getOwnerPastAssignments);
  const loadState = useLoad(actions.app.owner.loadPastAssignments(), sits);
  // The tag marks a sit whose sitter asked for a review and has none yet. Without a request, the
  // button on the card is the only hint.
  return (
    <TimeLineFixedWidth
      {...OWNER_TIMELINE}
      title={texts.title.reviews}
      loadState={loadState}
      items={sits}
      isRequested={({ review, reviewRequest }) => !review && Boolean(reviewRequest)}
      noData={<NoData withHeader text={texts.text.noFeedbackYet} />}
      testID={testID()}
    />
  );
}

/** The review that an owner gave for one sit. */
export function OwnerAssignmentReview({ params }: SceneProps<'OwnerAssignmentReview'>) {
  const testID = useScene('OwnerAssignmentReview');
  // The order of the props matters: the hook's values replace those before them, while
  // `isRequested` and `testID` come after and stay. The tag shows for a missing review even
  // without a request.
  return (
    <TimeLineFixedWidth
      {...OWNER_TIMELINE}
      title={texts.title.reviewsAndReferences}
      {...useOwnerSitTimeline(params)}
      isRequested={({ review }) => !review}
      testID={testID()}
    />
  );
}

/** The reviews and references of a sitter whom an owner is looking at. */
export function OwnerProfileReviews({ params: { id } }: SceneProps<'OwnerProfileReviews'>) {
  const testID = useScene('OwnerProfileReviews');
  // Used only for the text of an empty list, which needs the sitter's name and the singular or
  // plural.
  const profile = useAppSelector(selectors.getSearchProfile, id);
  const reviews = useAppSelector(selectors.getSearchProfileReviewsAndReferences, id);
  // Loading the profile also serves the reviews, which are selected by the same id.
  const loadState = useLoad(actions.api.search.loadProfile({ data: { id } }), reviews);
  return (
    <TimeLineFixedWidth
      title={texts.title.reviews}
      loadState={loadState}
      items={reviews}
      headerOf={sitterReviewHeader}
      CardItem={ProfileReview}
      noData={
        <NoData withHeader text={texts.format(texts.text.noReviewsOrReferencesYet, namesOf(profile))} />
      }
      testID={testID()}
    />
  );
}

/** All past sits of a sitter with the reviews that they got, then their references. */
export function SitterProfileReviews() {
  const testID = useScene('SitterProfileReviews');
  const sits = useAppSelector(selectors.getSitterProfilePastAssignments);
  const references = useAppSelector(selectors.app.getSitterCompleteReferencesNewestToOldest);
  // The order of the pages follows this array. With 3 sits and 2 references, the references are at
  // the indexes 3 and 4.
  const items = [...sits, ...references];
  // Two loads, as the list has two sources: the past sits and the profile. The joined list is
  // passed, so either source alone makes it non-empty.
  const loadState = useLoad(
    [actions.app.sitter.loadPastAssignments(), actions.api.sitter.loadProfile()],
    items,
  );
  return (
    <TimeLineFixedWidth
      {...SITTER_TIMELINE}
      loadState={loadState}
      items={items}
      noData={<NoData withHeader text={texts.text.noFeedbackYet} />}
      testID={testID()}
    />
  );
}

/** The review that a sitter got for one sit. */
export function SitterAssignmentReview({ params }: SceneProps<'SitterAssignmentReview'>) {
  const testID = useScene('ProfileReviews');
  // Without `isRequested` the tag never shows: a missing review is for the owner to write, not for
  // this reader.
  return <TimeLineFixedWidth {...SITTER_TIMELINE} {...useSitterSitTimeline(params)} testID={testID()} />;
}
