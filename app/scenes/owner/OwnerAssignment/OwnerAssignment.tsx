/*
 * Gathers one sit from the store, starts the requests that fill it, and lays out the owner's page
 * from the result. The state of the sit decides which parts appear: notifying other applicants
 * while it is upcoming, a countdown while it runs, opinions once it is past, and the welcome guide
 * until then. The parts share the same `ids`, `sit` and `testID`, so they follow one record
 * instead of each looking it up. The prompts and the chat bar stand beside the scrolling content,
 * not in it.
 */
import { actions } from '../../../actions/actions';
import { requestFeedback } from '../../../actions/opinions';
import { Border } from '../../../design/Border';
import { Screen } from '../../../design/Screen';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useDay } from '../../../hooks/useDay';
import { useLoad } from '../../../hooks/useLoad';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import { isCurrentAssignment, isPastAssignment, isUpcomingAssignment } from '../../../model/assignments';
import { daysFrom } from '../../../model/dates';
import type { SceneProps } from '../../../model/navigation/params/index';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { HelpAndInformationView } from '../../../widgets/HelpAndInformationView';
import { EARLY_BORDER, NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { RequestFeedbackModal } from '../../../widgets/RequestFeedbackModal';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { ChatBar, getChatBarHeight, NextStep, SitDates, useLeaveReminder } from '../../../widgets/SitPage';
import { Footer } from './Footer';
import { Opinions } from './Opinions';
import { loadGuide } from './parts';
import { SitAgreedOwnerModal, SitCompletedOwnerModal } from './prompts';
import { Sitter } from './Sitter';
import { WelcomeGuideBlock } from './WelcomeGuideBlock';

/** Between these scroll offsets the name fades into the bar, because the one below the avatar scrolls away. */
const TITLE_THRESHOLD = [306, 336] as const;

/** The owner's page of one sit, before, during and after it. */
export function OwnerAssignment({ params }: SceneProps<'OwnerAssignment'>) {
  const testID = useScene('OwnerAssignment');
  const dispatch = useAppDispatch();
  const { assignmentId, listingId, assignmentType } = params;
  const ids = { assignmentId, listingId };
  // The fields of `sit` can be undefined on the first renders, so the conditions below must also
  // hold up for a record without them.
  const sit = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  const { notifiedOtherApplicants } = useAppSelector(selectors.app.getAssignmentStatus, assignmentId);

  const { owner } = actions.api;
  // This is the one load whose state reaches the scroll view. The results of the loads below are
  // dropped, so a slow listing or guide does not hold back the page.
  const loadState = useLoad(owner.loadAssignment({ data: { id: assignmentId, listingId } }), sit);
  useLoad(owner.loadListing({ data: { id: listingId } }));
  // Without a guide, the load must show its progress when the page opens, because `WelcomeGuideBlock` offers to create one
  // afterwards.
  useLoad(loadGuide(ids), useAppSelector(selectors.getOwnerWelcomeGuide, listingId));
  // The sitter's id is known only once the sit is there. Until then the hook gets null instead of
  // being skipped, because hooks must run in the same order on every render.
  useLoad(sit.profileId ? owner.loadOwnerSitterApplications({ data: { id: sit.profileId } }) : null);

  // Re-renders the page on a new day. Without a connection, nothing else would.
  useDay();
  // Worked out anew on every render and not kept in state, so the render that `useDay` causes can
  // move the sit from current to past.
  const isPast = isPastAssignment(sit);
  // Null means that there is no countdown. The check below compares with null, so a count of 0 is
  // still passed on as a countdown and not taken for a missing one.
  const daysLeft = isCurrentAssignment(sit) ? daysFrom(sit.endDate) : null;
  // The condition holds only for a past sit with a sitter who is not redacted, and with neither
  // feedback nor a request for it yet. `leave` becomes the header's back action and `reminder`
  // feeds `RequestFeedbackModal` at the end of the page, so both must stay connected for the
  // reminder to work.
  const { leave, reminder } = useLeaveReminder(
    assignmentId,
    'requestFeedbackClosed',
    isPast && !sit.sitterIsRedacted && !sit.feedback && !sit.feedbackRequest,
    useSend(requestFeedback(ids)).onPress,
  );

  // For example, an upcoming sit with an active sitter shows the guide block but no opinions. Once
  // the sit is past, the two swap. With a redacted sitter neither appears, whatever the dates.
  // `ChatBar` is outside the scroll view, which therefore receives the bar's height as its footer
  // size.
  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView footerSize={getChatBarHeight(sit.sitterIsActive)} loadState={loadState}>
        <NavigationHeaderView
          grey
          borderThreshold={EARLY_BORDER}
          leftAction={leave}
          title={sit.profileName}
          titleThreshold={TITLE_THRESHOLD}
        />
        {isUpcomingAssignment(sit) && !notifiedOtherApplicants && (
          <NextStep
            text={texts.button.notifyOtherApplicants}
            onPress={() =>
              dispatch(actions.app.navigation.modal({ scene: 'ApplicationsBatchDecline', params: ids }))
            }
            testID={testID('NotifyButton')}
          />
        )}
        <SitDates
          sit={sit}
          countdown={daysLeft === null ? null : { days: daysLeft, label: texts.label.left }}
        />
        <Border lightestGrey />
        <Sitter sit={sit} testID={testID} />
        {isPast && !sit.sitterIsRedacted && <Opinions ids={ids} sit={sit} testID={testID} />}
        {!isPast && !sit.sitterIsRedacted && sit.sitterIsActive && (
          <WelcomeGuideBlock ids={ids} assignmentType={assignmentType} sit={sit} testID={testID} />
        )}
        <HelpAndInformationView />
        <Footer ids={ids} sit={sit} testID={testID} />
      </ScrollViewWithHeaderView>
      <ChatBar contactType="sitter" sit={sit} testID={testID('ChatToButton')} />
      <RequestFeedbackModal {...reminder} profileName={sit.profileName} />
      <SitAgreedOwnerModal ids={ids} sit={sit} />
      <SitCompletedOwnerModal ids={ids} sit={sit} />
    </Screen>
  );
}
