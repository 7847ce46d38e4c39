/*
 * Loads a sit, its listing, the owner's pets and the welcome guide, and lays out the page from the
 * sit that the selector reads from the store. Until that sit exists, the parts that need it stay
 * out and the header gets the state of its load. Whether the sit is past and whether the owner is
 * redacted decide between opinions and welcome guide, and whether pets and pop-ups appear. The
 * parts share the same ids and sit, so that they agree with each other.
 */
import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { requestReview } from '../../../actions/opinions';
import { Border } from '../../../design/Border';
import { Screen } from '../../../design/Screen';
import { Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import { isPastAssignment } from '../../../model/assignments';
import { getFormattedDateRange } from '../../../model/dates';
import { toMapPoint } from '../../../model/geo';
import type { SceneProps } from '../../../model/navigation/params/index';
import { locationName } from '../../../model/places';
import { selectors } from '../../../selectors/selectors';
import { HelpAndInformationView } from '../../../widgets/HelpAndInformationView';
import { HomeMap } from '../../../widgets/HomeMap';
import { PictureHeaderView, petHeader } from '../../../widgets/PictureHeader';
import { RequestReviewModal } from '../../../widgets/RequestReviewModal';
import { ChatBar, getChatBarHeight, SitDates, useLeaveReminder } from '../../../widgets/SitPage';
import { countdownOf } from './countdownOf';
import { Opinions } from './Opinions';
import { Pets } from './Pets';
import { Place } from './Place';
import { SitAgreedSitterModal, SitCompletedSitterModal } from './prompts';
import { WelcomeGuideRow } from './WelcomeGuideRow';

/** The sitter's page of one sit, before, during and after it. */
export function SitterAssignment({ params: { assignmentId, listingId } }: SceneProps<'SitterAssignment'>) {
  const testID = useScene('Assignment');
  const ids = { assignmentId, listingId };
  // Undefined until the sit is in the store, hence the optional chaining below and the `sit &&`
  // around the parts whose props require it.
  const sit = useAppSelector(selectors.getSitterAssignment, assignmentId);

  const { sitter, search } = actions.api;
  // The header's load state comes from this load alone. The results of the three after it are not
  // used here, so a failure to load the pets or the guide doesn't show in the header.
  const loadState = useLoad(sitter.loadAssignment({ data: { id: assignmentId } }), sit);
  useLoad(search.loadListing({ data: { id: listingId } }));
  useLoad(sitter.loadSitterOwnerListingPets({ data: { id: listingId } }));
  useLoad(sitter.loadAssignmentWelcomeGuide({ data: { id: assignmentId } }));

  const isPast = isPastAssignment(sit);
  // Also true while there is no sit yet, because `undefined` is negated.
  const isOwnerStillMember = !sit?.ownerIsRedacted;
  const coordinates = sit?.listingLocation?.coordinates;
  // `leave` becomes the header's left action and `reminder` feeds the modal further down, so both
  // must come from this one call. The condition holds for a past sit whose owner is still there
  // and which has neither a review nor a request for one; either of the two is enough to make it
  // false.
  const { leave, reminder } = useLeaveReminder(
    assignmentId,
    'requestReviewClosed',
    isPast && isOwnerStillMember && !sit?.review && !sit?.reviewRequest,
    useSend(requestReview(ids)).onPress,
  );

  return (
    <Screen testID={testID()}>
      <PictureHeaderView
        footerSize={getChatBarHeight(sit?.ownerIsActive)}
        loadState={loadState}
        leftAction={leave}
        photos={isOwnerStillMember && sit?.listingMainPhoto ? [sit.listingMainPhoto] : []}
        sizes={petHeader}
        title={getFormattedDateRange(sit?.startDate, sit?.endDate) ?? undefined}
      >
        {sit && (
          <>
            <Place ids={ids} sit={sit} />
            <Border lightestGrey />
            <SitDates sit={sit} countdown={countdownOf(sit)} />
            <Border lightestGrey />
            {isPast ? (
              <Opinions ids={ids} sit={sit} />
            ) : (
              isOwnerStillMember && <WelcomeGuideRow ids={ids} sit={sit} />
            )}
          </>
        )}
        {!isPast && isOwnerStillMember && <Pets listingId={listingId} />}
        {coordinates && (
          <HomeMap
            id={sit.id}
            point={toMapPoint(coordinates)}
            title=""
            label={locationName(sit.listingLocation, true)}
          />
        )}
        <HelpAndInformationView style={styles.help} />
      </PictureHeaderView>
      <ChatBar contactType="owner" sit={sit} />
      <RequestReviewModal {...reminder} name={sit?.ownerName} />
      {sit && isOwnerStillMember && (
        <>
          <SitAgreedSitterModal ids={ids} sit={sit} />
          <SitCompletedSitterModal ids={ids} sit={sit} />
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ help: { marginTop: Size.Padding.Small } });
