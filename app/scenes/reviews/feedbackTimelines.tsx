import { actions } from '../../actions/actions';
import { Loader } from '../../design/Loader';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad, useProgress } from '../../hooks/useProgress';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { LoadFailed } from '../../widgets/LoadFailed';
import { NoData } from '../../widgets/NoData';
import { ListingFeedback, OwnerFeedback, SitterFeedback } from './cards/feedbackCards';
import { listingFeedbackHeader, ownerFeedbackHeader, sitterFeedbackHeader } from './timeline/headers';
import { TimeLineFixedWidth } from './timeline/TimeLineFixedWidth';
import { hasLoaded, useOwnersSit, useSittersSit } from './useSit';

const OWNERS = { title: texts.title.feedback, headerOf: ownerFeedbackHeader, CardItem: OwnerFeedback };
const SITTERS = { title: texts.title.feedback, headerOf: sitterFeedbackHeader, CardItem: SitterFeedback };

/** All past sits of an owner, over all listings, with the feedback that they got. */
export function OwnerListingFeedbacks() {
  const testID = useScene('OwnerListingFeedbacks');
  useLoad(actions.app.owner.loadPastAssignments());
  return (
    <TimeLineFixedWidth
      {...OWNERS}
      items={useAppSelector(selectors.getOwnerPastAssignments)}
      noData={<NoData withHeader text={texts.text.noFeedbackYet} />}
      testID={testID()}
    />
  );
}

/** The same, but it asks for the latest sits only. */
export function OwnerProfileFeedbacks() {
  const testID = useScene('OwnerProfileFeedbacks');
  useLoad(actions.api.owner.loadPastAssignments());
  const sits = useAppSelector(selectors.getOwnerPastAssignments);
  return <TimeLineFixedWidth {...OWNERS} items={sits} testID={testID()} />;
}

/** The feedback that an owner got for one sit. */
export function OwnerAssignmentFeedback({ params }: SceneProps<'OwnerAssignmentFeedback'>) {
  const testID = useScene('OwnerAssignmentFeedback');
  return (
    <TimeLineFixedWidth
      {...OWNERS}
      items={[useOwnersSit(params)]}
      headerOf={(sit) => (hasLoaded(sit) ? ownerFeedbackHeader(sit) : null)}
      testID={testID()}
    />
  );
}

/** All past sits of a sitter, with the feedback that they gave. */
export function SitterProfileFeedbacks() {
  const testID = useScene('SitterProfileFeedbacks');
  useLoad(actions.app.sitter.loadPastAssignments());
  const { hasSucceeded, hasFailed } = useProgress(actions.api.sitter.loadPastAssignments());
  const standIn = hasFailed ? <LoadFailed /> : <Loader big />;
  return (
    <TimeLineFixedWidth
      {...SITTERS}
      items={useAppSelector(selectors.getSitterProfilePastAssignments)}
      isRequested={({ feedback, feedbackRequest }) => !feedback && Boolean(feedbackRequest?.sentAt)}
      noData={hasSucceeded ? <NoData withHeader text={texts.text.noFeedbackYet} /> : standIn}
      testID={testID()}
    />
  );
}

/** The feedback that a sitter gave for one sit. */
export function SitterAssignmentFeedback({ params }: SceneProps<'SitterAssignmentFeedback'>) {
  const testID = useScene('ProfileReviews');
  const { sit, hasFailed } = useSittersSit(params);
  return (
    <TimeLineFixedWidth
      {...SITTERS}
      items={sit ? [sit] : []}
      isRequested={({ feedback }) => !feedback}
      noData={hasFailed ? <LoadFailed /> : <Loader />}
      testID={testID()}
    />
  );
}

/** The past sitters of a home that a sitter is looking at, and what they said of it. */
export function SitterListingFeedbacks({ params: { listingId } }: SceneProps<'SitterListingFeedbacks'>) {
  const testID = useScene('SitterListingFeedbacks');
  useLoad(actions.api.search.loadListing({ data: { id: listingId } }));
  const { ownerName, ownerAvatarPhoto } = useAppSelector(selectors.getSearchListing, listingId);
  const sits = useAppSelector(selectors.app.getSearchListingPastAssignments, listingId) ?? [];
  return (
    <TimeLineFixedWidth
      title={texts.title.sittersAndFeedback}
      items={sits.map((sit) => ({ ...sit, ownerAvatarPhoto }))}
      headerOf={listingFeedbackHeader}
      CardItem={ListingFeedback}
      noData={<NoData withHeader text={texts.format(texts.text.noFeedbackYetListing, ownerName)} />}
      testID={testID()}
    />
  );
}
