/*
 * Turns the applications for one sit into a list of rows, below a header with the dates and a band
 * that can pause applications. The route gives the ids of the sit and its listing; selectors read
 * the stored records, `newestOfEachSitter` reduces the applications to one id per sitter, and each
 * id becomes an `ApplicantRow`. `useApplicantsLoad` starts the requests and returns the state that
 * the list shows. Their results arrive through the store, so the sit may still lack its fields
 * when the page first renders. One popup asks before a conversation is archived, the other tells
 * that the pause limit is reached.
 */
import { useMemo } from 'react';
import { actions } from '../../../actions/actions';
import { Screen } from '../../../design/Screen';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useLoad } from '../../../hooks/useLoad';
import { useProgress } from '../../../hooks/useProgress';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import { isPauseLimitReached } from '../../../model/applicationGroups';
import { isVacant } from '../../../model/assignments';
import type { SitParams } from '../../../model/navigation/params/common';
import type { SceneProps } from '../../../model/navigation/params/index';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { confirmationPopup } from '../../../widgets/ConfirmationPopup';
import { DestructiveChoice } from '../../../widgets/DestructiveChoice';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { InventoryLoadingState } from '../../../widgets/InventoryLoadingState';
import { NoData } from '../../../widgets/NoData';
import { ApplicantRow } from './ApplicantRow';
import { newestOfEachSitter } from './applicants';
import { DatesHeader, headerSizeOf } from './DatesHeader';
import { InformationListItem } from './InformationListItem';
import { PauseResumeApplications } from './PauseResumeApplications';

const AssignmentPausedPopup = confirmationPopup('assignmentPaused', 'accent');

/**
 * Loads what the page shows. Then each row has a dot if its own conversation is unread. So the number of unread messages that
 * is stored with the sit is set to 0, and again if a later load restores it.
 */
function useApplicantsLoad(
  { assignmentId: id, listingId }: SitParams,
  applicants: readonly Id[],
  hasUnreadMessages: boolean,
) {
  const { api, app } = actions;
  const ofSit = { id, data: { assignmentId: id, listingId } };
  // The same action object goes to `useProgress` and into the loads below, so the progress that is
  // watched is that of the request which is really made.
  const applications = app.owner.loadAssignmentApplications(ofSit);
  useLoad(api.owner.loadListings());
  const haveApplicationsLoaded = useProgress(applications).hasSucceeded;
  // Waits for the applications, because the dots of the rows depend on them. Once the stored
  // number is 0, `hasUnreadMessages` is false and the argument is null again, which makes the hook
  // ready for a later load that brings back, say, 2.
  useLoad(
    hasUnreadMessages && haveApplicationsLoaded
      ? app.owner.clearAssignmentUnreadNotifications({ data: { id } })
      : null,
  );
  const loads = [
    // The sit includes the number of applicants, so it is always loaded together with them.
    api.owner.loadAssignment({ data: { id, listingId }, forceReload: true, shadowUpdate: true }),
    applications,
    app.owner.loadAssignmentInvitations(ofSit),
  ];
  return useLoad(loads, applicants);
}

/** The sitters who have applied for one period of the owner's dates, or were invited to it. */
export function AssignmentConversation({ params }: SceneProps<'AssignmentConversation'>) {
  const testID = useScene('Assignment');
  const dispatch = useAppDispatch();
  const { assignmentId, listingId } = params;
  const sit = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  const listing = useAppSelector(selectors.getListing, listingId);
  // A listing that isn't in the store yet counts as published. So the header starts with the
  // smaller height and without the line about pending dates, and grows only when a stored listing
  // turns out to have no `publishedDate`.
  const isPublished = !listing || Boolean(listing.publishedDate);
  const { unfilteredApplications } = useAppSelector(
    selectors.app.getActiveApplicationsWithoutDuplicates,
    assignmentId,
  );
  // The order of these ids is the order of the rows. The memo keeps the same array until the
  // selector returns other applications, so unrelated renders don't sort again or hand new data to
  // the list.
  const ids = useMemo(
    () => newestOfEachSitter(unfilteredApplications).map(({ id }) => id),
    [unfilteredApplications],
  );
  const loadState = useApplicantsLoad(params, ids, Boolean(sit.newMessagesCount));

  // The contact is known only when a row is chosen, so `useSend` gets a function instead of a
  // finished action. A row calls `archiving.ask`, the popup puts the question, and `archive` sends
  // the request after the confirmation.
  const { onPress: archive } = useSend((contactId: Id) =>
    actions.api.owner.archiveConversations({ data: { contactId } }),
  );
  const archiving = useConfirmation(archive);

  const pauseLimitReached = isPauseLimitReached(sit);
  // The ids of the sits whose notice was seen are compared as strings. Both this check and the
  // update below convert with `String`, since `includes` would not find the number 5 in a list
  // that has '5'.
  const hasSeenNotice = useAppSelector(selectors.app.getPopUpSeenInAssignments).includes(
    String(assignmentId),
  );
  // Serves both buttons of the popup: however the owner closes it, the notice counts as seen for
  // this sit and stays hidden.
  const hideNoticePopup = () =>
    dispatch(actions.app.settings.updatePopUpSeenInAssignments({ assignmentId: String(assignmentId) }));

  const hasSitter = Boolean(sit.profileId);
  const headerSize = headerSizeOf(isPublished);

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (loadState === 'unavailable') return <InventoryLoadingState loadState={loadState} />;
  return (
    <Screen testID={testID()}>
      <FlatListWithHeaderView
        data={ids}
        footerSize={Size.BottomNavigation.AbsoluteHeight + Size.Padding.Base}
        headerMaxSize={headerSize}
        loadState={loadState}
        keyExtractor={String}
        ListHeaderComponent={
          sit.id ? (
            <>
              <InformationListItem sit={sit} />
              {isVacant(sit) && (
                <PauseResumeApplications
                  assignmentId={assignmentId}
                  listingId={listingId}
                  pauseLimitReached={pauseLimitReached}
                />
              )}
            </>
          ) : null
        }
        // Applicants whose conversations are archived have no row. An empty list with such applicants must not say that
        // there are none.
        noData={
          sit.applications?.allApplications.length ? null : <NoData text={texts.text.noApplicationsYet} />
        }
        renderItem={({ item }) => (
          <ApplicantRow
            id={item}
            hasSitter={hasSitter}
            confirmedId={sit.applications?.confirmed}
            onArchive={archiving.ask}
          />
        )}
      >
        <DatesHeader sit={sit} isPublished={isPublished} />
      </FlatListWithHeaderView>
      <DestructiveChoice question="archive" {...archiving.popup} />
      <AssignmentPausedPopup
        visible={pauseLimitReached && !hasSeenNotice}
        onCancel={hideNoticePopup}
        onConfirmation={hideNoticePopup}
      />
    </Screen>
  );
}
