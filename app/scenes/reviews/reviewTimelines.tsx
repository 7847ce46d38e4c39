import { actions } from '../../actions/actions';
import { Loader } from '../../design/Loader';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useProgress';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { LoadFailed } from '../../widgets/LoadFailed';
import { NoData } from '../../widgets/NoData';
import { OwnerReview, ProfileReview, SitterReview } from './cards/reviewCards';
import { namesOf } from './sitterNames';
import { ownerReviewHeader, sitterReviewHeader } from './timeline/headers';
import { TimeLineFixedWidth } from './timeline/TimeLineFixedWidth';
import { hasLoaded, useOwnersSit, useSittersSit } from './useSit';

const OWNERS = { headerOf: ownerReviewHeader, CardItem: OwnerReview };
const SITTERS = {
  title: texts.title.reviewsAndReferences,
  headerOf: sitterReviewHeader,
  CardItem: SitterReview,
};

/** All past sits of an owner, with the reviews that they gave. */
export function OwnerListingReviews() {
  const testID = useScene('OwnerListingReviews');
  useLoad(actions.app.owner.loadPastAssignments());
  return (
    <TimeLineFixedWidth
      {...OWNERS}
      title={texts.title.reviews}
      items={useAppSelector(selectors.getOwnerPastAssignments)}
      isRequested={({ review, reviewRequest }) => !review && Boolean(reviewRequest?.sentAt)}
      noData={<NoData withHeader text={texts.text.noFeedbackYet} />}
      testID={testID()}
    />
  );
}

/** The review that an owner gave for one sit. */
export function OwnerAssignmentReview({ params }: SceneProps<'OwnerAssignmentReview'>) {
  const testID = useScene('OwnerAssignmentReview');
  return (
    <TimeLineFixedWidth
      {...OWNERS}
      title={texts.title.reviewsAndReferences}
      items={[useOwnersSit(params)]}
      isRequested={(sit) => hasLoaded(sit) && !sit.review}
      testID={testID()}
    />
  );
}

/** The reviews and references of a sitter whom an owner is looking at. */
export function OwnerProfileReviews({ params: { id } }: SceneProps<'OwnerProfileReviews'>) {
  const testID = useScene('OwnerProfileReviews');
  useLoad(actions.api.search.loadProfile({ data: { id } }));
  const profile = useAppSelector(selectors.getSearchProfile, id);
  return (
    <TimeLineFixedWidth
      title={texts.title.reviews}
      items={useAppSelector(selectors.getSearchProfileReviewsAndReferences, id)}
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
  useLoad(actions.app.sitter.loadPastAssignments());
  const sits = useAppSelector(selectors.getSitterProfilePastAssignments);
  const references = useAppSelector(selectors.app.getSitterCompleteReferencesNewestToOldest);
  return (
    <TimeLineFixedWidth
      {...SITTERS}
      items={[...sits, ...references]}
      noData={<NoData withHeader text={texts.text.noFeedbackYet} />}
      testID={testID()}
    />
  );
}

/** The review that a sitter got for one sit. */
export function SitterAssignmentReview({ params }: SceneProps<'SitterAssignmentReview'>) {
  const testID = useScene('ProfileReviews');
  const { sit, hasFailed } = useSittersSit(params);
  return (
    <TimeLineFixedWidth
      {...SITTERS}
      items={sit ? [sit] : []}
      noData={hasFailed ? <LoadFailed /> : <Loader />}
      testID={testID()}
    />
  );
}
