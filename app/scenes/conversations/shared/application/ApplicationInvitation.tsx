import { actions } from '../../../../actions/actions';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { getFormattedDateRange } from '../../../../model/dates';
import type { ParamsOf } from '../../../../model/navigation/params';
import { locationName } from '../../../../model/places';
import type { DateRange } from '../../../../model/records/common';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { DateRangeListItem } from '../../../../widgets/DateRangeListItem';
import { ConfirmInvitationPopup } from './popups';
import { SitterAnswers } from './SitterAnswers';

type Props = { ids: ParamsOf<'InvitationDecline'>; dates: DateRange };

/** The sitter's card for an owner's invitation: apply or decline. */
export function ApplicationInvitation({ ids, dates }: Props) {
  const dispatch = useAppDispatch();
  const id = ids.applicationId;
  const { ownerName, location } = useAppSelector(selectors.getSearchListing, ids.listingId);
  return (
    <>
      <DateRangeListItem {...dates} />
      <SitterAnswers
        dates={dates}
        declineText={texts.button.decline}
        acceptText={texts.button.apply}
        Popup={ConfirmInvitationPopup}
        popupValues={[
          ownerName,
          locationName(location),
          getFormattedDateRange(dates.startDate, dates.endDate),
        ]}
        onDecline={() => dispatch(actions.app.navigation.modal({ scene: 'InvitationDecline', params: ids }))}
        declineRequest={actions.api.sitter.declineInvitation({ data: { id } })}
        acceptRequest={actions.api.sitter.confirmInvitation({ data: { id } })}
      />
    </>
  );
}
