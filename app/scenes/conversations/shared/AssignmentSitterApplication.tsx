import { memo, type ReactNode } from 'react';
import { shallowEqual } from 'react-redux';
import { actions } from '../../../actions/actions';
import type { ApplicationIds, SitIds } from '../../../actions/app/marketplaceData';
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useLoad, useLoadOnce } from '../../../hooks/useLoad';
import { useProgress } from '../../../hooks/useProgress';
import { useSend } from '../../../hooks/useSend';
import { isTakenByAnother } from '../../../model/applicationGroups';
import { dateBefore, withDates } from '../../../model/dates';
import type { DateRange } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { DateRangeListItem } from '../../../widgets/DateRangeListItem';
import { UnconfirmApplicationPopup } from '../../../widgets/UnconfirmApplicationPopup';
import { Note } from './application/Note';
import { OwnerDecisions } from './application/OwnerDecisions';
import { SitRow } from './application/SitRow';
import { type Stage, stageOf } from './application/stageOf';
import { useRecord } from './application/useRecord';

export type AssignmentSitterApplicationProps = ApplicationIds & {
  /** Shown until the sit itself has loaded. `endDate` also decides whether the sit is over. */
  startDate?: string;
  endDate?: string;
  /** The scene to close once the owner has confirmed or declined. */
  callerScene?: string;
};

const { api, app } = actions;

/**
 * The owner's card of one application or invitation: its current state, with the possible decisions. The caller loads the
 * application, alone or in a list; until then the card is empty. It has room above and below itself; the caller sets the
 * margins at its sides.
 *
 * Without `shallowEqual`, React 19.2 would never update the loads of this memoised component.
 */
export const AssignmentSitterApplication = memo(function AssignmentSitterApplication(
  props: AssignmentSitterApplicationProps,
) {
  const { id, assignmentId, listingId, callerScene } = props;
  const dispatch = useAppDispatch();
  const application = useRecord(selectors.getOwnerApplication, id);
  const sit = useRecord(selectors.getOwnerAssignmentParts, assignmentId);
  const isOver = dateBefore(props.endDate, Date.now());
  const stage = stageOf(application, isOver);
  useLoadOtherApplications(application.id && stage === 'pending' ? { assignmentId, listingId } : null);

  // The application may lack the sit's dates, or whether they are private. The sit itself is loaded then.
  const isSitIncomplete =
    application.id && (!sit.startDate || (stage === 'invited' && sit.isPrivate === undefined));
  useLoad(
    isSitIncomplete ? api.owner.loadAssignment({ data: { id: assignmentId }, shadowUpdate: true }) : null,
  );
  const { startDate, endDate } = sit.startDate ? sit : application.startDate ? application : props;
  const dates = { startDate, endDate };
  const data = { id, assignmentId, listingId };

  const sitParams = { assignmentId, listingId };
  const openSit = () =>
    dispatch(app.navigation.modalNavigate({ scene: 'OwnerAssignment', params: sitParams }));
  const cancelInvitation = () =>
    dispatch(
      app.navigation.modal({ scene: 'InvitationCancel', params: { applicationId: id, ...sitParams } }),
    );

  const { isRunning: isCancelling } = useProgress(api.owner.cancelOpenAssignmentInvitation({ data }));

  const views: Record<Stage, ReactNode> = {
    closed: null,
    lapsed: null,
    confirmed: <SitRow {...dates} isGreyed={isOver} onOpen={openSit} />,
    invited: (
      <>
        <CancellableDates {...dates} isCancelling={isCancelling} onCancel={cancelInvitation} />
        {sit.isPrivate && (
          <Body small accentColor>
            {texts.title.privateDates}
          </Body>
        )}
      </>
    ),
    datesChanged: (
      <>
        <Note>{texts.text.dateChangeOwnerInfo}</Note>
        <SitRow {...dates} />
      </>
    ),
    requested: <ConfirmationRequest application={data} dates={dates} />,
    pending: (
      <>
        <SitRow {...dates} />
        <OwnerDecisions
          application={{ ...data, isShortlisted: application.isShortlisted }}
          dates={dates}
          isAnotherChosen={isTakenByAnother(sit.applications, id)}
          callerScene={callerScene}
        />
      </>
    ),
  };
  const view = application.id && views[stage];
  return view ? <Spacer vertical={Size.Padding.Small}>{view}</Spacer> : null;
}, shallowEqual);

/** Loads the sit's other applications, because an application can't be confirmed once another sitter has been chosen. */
function useLoadOtherApplications(data: SitIds | null) {
  const ofSit = data && { id: data.assignmentId, data, shadowUpdate: true };
  useLoad(ofSit && app.owner.loadAssignmentApplications(ofSit));
  // Not repeated after an absence: a sitter must accept an invitation before being chosen, and it then counts as an application.
  useLoadOnce(ofSit && app.owner.loadAssignmentInvitations(ofSit));
}

type CancellableDatesProps = DateRange & { isCancelling?: boolean; onCancel: () => void };

function CancellableDates({ onCancel, isCancelling, ...dates }: CancellableDatesProps) {
  return (
    <DateRangeListItem
      {...dates}
      linkText={texts.button.cancel}
      linkProps={{
        darkGrey: true,
        animated: true,
        disabled: isCancelling,
        isLoading: isCancelling,
        'aria-label': withDates(texts.button.cancel, dates),
      }}
      onLinkPress={onCancel}
    />
  );
}

function ConfirmationRequest({ application, dates }: { application: ApplicationIds; dates: DateRange }) {
  const { onPress, isLoading } = useSend(api.owner.unconfirmOpenAssignmentApplication({ data: application }));
  const unconfirming = useConfirmation(onPress);
  return (
    <>
      <Note>{texts.text.youSentASitConfirmationRequestToSitter}</Note>
      <CancellableDates {...dates} isCancelling={isLoading} onCancel={() => unconfirming.ask()} />
      <UnconfirmApplicationPopup {...unconfirming.popup} />
    </>
  );
}
