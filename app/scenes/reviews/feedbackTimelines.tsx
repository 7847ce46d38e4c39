/*
 * Builds the scenes that page through sits and their feedback, for owners and for sitters. Each
 * scene reads its sits from the store, starts the load that fills them, and hands both to
 * `TimeLineFixedWidth` together with a header function and a card. The scenes for a single sit get
 * these from a hook instead. What differs between scenes is mainly the source of the sits and the
 * rule for the request tag.
 */
import { actions } from '../../actions/actions';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { NoData } from '../../widgets/NoData';
import { ListingFeedback, OwnerFeedback, SitterFeedback } from './cards/feedbackCards';
import { listingFeedbackHeader, ownerFeedbackHeader, sitterFeedbackHeader } from './timeline/headers';
import { TimeLineFixedWidth } from './timeline/TimeLineFixedWidth';
import { useOwnerSitTimeline, useSitterSitTimeline } from './useSitTimeline';

/**
 * Shared by the owner's scenes. They spread it first, so a prop that follows with the same name
 * wins.
 */
const OWNER_TIMELINE = {
  title: texts.title.feedback,
  headerOf: ownerFeedbackHeader,
  CardItem: OwnerFeedback,
};
/**
 * Has no `isRequested`, because the two sitter scenes that use it follow different rules for the
 * tag.
 */
const SITTER_TIMELINE = {
  title: texts.title.feedback,
  headerOf: sitterFeedbackHeader,
  CardItem: SitterFeedback,
};

/**
 * One element serves the scenes with a fixed text. The listing scene builds its own, as its text
 * holds the owner's name.
 */
const noFeedback = <NoData withHeader text={texts.text.noFeedbackYet} />;

/** All past sits of an owner, for all listings, with the feedback that they got. */
export function OwnerListingFeedbacks() {
  const testID = useScene('OwnerListingFeedbacks');
  const sits = useAppSelector(selectors.getOwnerPastAssignments);
  const loadState = useLoad(actions.app.owner.loadPastAssignments(), sits);
  return (
    <TimeLineFixedWidth
      {...OWNER_TIMELINE}
      loadState={loadState}
      items={sits}
      noData={noFeedback}
      testID={testID()}
    />
  );
}

/** Like `OwnerListingFeedbacks`, but loads only the latest sits. */
export function OwnerProfileFeedbacks() {
  const testID = useScene('OwnerProfileFeedbacks');
  // The same list in the store as in `OwnerListingFeedbacks`; only the load action differs.
  const sits = useAppSelector(selectors.getOwnerPastAssignments);
  const loadState = useLoad(actions.api.owner.loadPastAssignments(), sits);
  return (
    <TimeLineFixedWidth
      {...OWNER_TIMELINE}
      loadState={loadState}
      items={sits}
      noData={noFeedback}
      testID={testID()}
    />
  );
}

/** The feedback that an owner got for one sit. */
export function OwnerAssignmentFeedback({ params }: SceneProps<'OwnerAssignmentFeedback'>) {
  const testID = useScene('OwnerAssignmentFeedback');
  // The hook must supply the items, as no other prop here does.
  return <TimeLineFixedWidth {...OWNER_TIMELINE} {...useOwnerSitTimeline(params)} testID={testID()} />;
}

/** All past sits of a sitter, with the feedback that they gave. */
export function SitterProfileFeedbacks() {
  const testID = useScene('SitterProfileFeedbacks');
  const sits = useAppSelector(selectors.getSitterProfilePastAssignments);
  const loadState = useLoad(actions.app.sitter.loadPastAssignments(), sits);
  // The tag needs both a request and missing feedback. A sit without either still has its button
  // on the card, but no tag.
  return (
    <TimeLineFixedWidth
      {...SITTER_TIMELINE}
      loadState={loadState}
      items={sits}
      isRequested={({ feedback, feedbackRequest }) => !feedback && Boolean(feedbackRequest)}
      noData={noFeedback}
      testID={testID()}
    />
  );
}

/** The feedback that a sitter gave for one sit. */
export function SitterAssignmentFeedback({ params }: SceneProps<'SitterAssignmentFeedback'>) {
  const testID = useScene('ProfileReviews');
  // Here missing feedback is enough for the tag, even if the owner never asked. `isRequested`
  // follows the spread, so the hook cannot replace it.
  return (
    <TimeLineFixedWidth
      {...SITTER_TIMELINE}
      {...useSitterSitTimeline(params)}
      isRequested={({ feedback }) => !feedback}
      testID={testID()}
    />
  );
}

/** The past sitters of a home that a sitter is looking at, with their feedback. */
export function SitterListingFeedbacks({ params: { listingId } }: SceneProps<'SitterListingFeedbacks'>) {
  const testID = useScene('SitterListingFeedbacks');
  // The result is destructured at once, so the selector must give an object, not undefined.
  const { ownerName, ownerAvatarPhoto } = useAppSelector(selectors.getSearchListing, listingId);
  // The selector may give undefined for a listing; the empty list lets the `map` below run.
  const sits = useAppSelector(selectors.app.getSearchListingPastAssignments, listingId) ?? [];
  // The sits have no request of their own here: the listing is loaded, and they are read from the
  // store under the same id.
  const loadState = useLoad(actions.api.search.loadListing({ data: { id: listingId } }), sits);
  // Each sit is copied with the photo from the listing, because `ListingFeedback` reads the
  // owner's photo from the sit. The copies leave the records in the store unchanged, and the
  // listing's photo wins over one in the sit.
  return (
    <TimeLineFixedWidth
      title={texts.title.sittersAndFeedback}
      loadState={loadState}
      items={sits.map((sit) => ({ ...sit, ownerAvatarPhoto }))}
      headerOf={listingFeedbackHeader}
      CardItem={ListingFeedback}
      noData={<NoData withHeader text={texts.format(texts.text.noFeedbackYetListing, ownerName)} />}
      testID={testID()}
    />
  );
}
