import { actions } from '../../../../actions/actions';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { useLoadOnce } from '../../../../hooks/useLoad';
import type { ParamsOf } from '../../../../model/navigation/params';
import type { DateRange } from '../../../../model/records/common';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { DateRangeListItem } from '../../../../widgets/DateRangeListItem';
import { Loaded } from '../../../../widgets/Loaded';
import { dateChangeSentence } from './dateChangeSentence';
import { Note } from './Note';
import { ConfirmAvailabilityPopup } from './popups';
import { SitterAnswers } from './SitterAnswers';
import { useRecord } from './useRecord';

type Props = { ids: ParamsOf<'DateChangeDecline'>; dates: DateRange; oldDates: DateRange };

/** The sitter's card for changed dates: asks whether they still suit. */
export function ApplicationDateChange({ ids, dates, oldDates }: Props) {
  const dispatch = useAppDispatch();
  const { applicationId: id, assignmentId, listingId } = ids;
  const application = useRecord(selectors.getSitterApplication, id);
  const loadState = useLoadOnce(actions.api.sitter.loadApplication({ data: { id } }), application);
  const ownProfile = useAppSelector(selectors.getSitterProfile);
  if (loadState !== 'ready') return <Loaded small loadState={loadState} />;

  const data = { id, assignmentId, profileId: application.profileId ?? ownProfile?.id, listingId };
  return (
    <>
      <Note>{dateChangeSentence(oldDates, dates)}</Note>
      <DateRangeListItem {...dates} />
      <SitterAnswers
        dates={dates}
        declineText={texts.button.unfortunatelyNo}
        acceptText={texts.button.imAvailable}
        Popup={ConfirmAvailabilityPopup}
        onDecline={() => dispatch(actions.app.navigation.modal({ scene: 'DateChangeDecline', params: ids }))}
        declineRequest={actions.api.sitter.declineAssignmentDateChange({ data })}
        acceptRequest={actions.api.sitter.confirmAssignmentDateChange({ data })}
      />
    </>
  );
}
