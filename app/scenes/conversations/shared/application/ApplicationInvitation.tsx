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

type Props = { address: ParamsOf<'InvitationDecline'>; dates: DateRange };

/** The sitter answers an owner's invitation. */
export function ApplicationInvitation({ address, dates }: Props) {
  const dispatch = useAppDispatch();
  const id = address.applicationId;
  const { ownerName, location } = useAppSelector(selectors.getSearchListing, address.listingId);
  return (
    <>
      <DateRangeListItem {...dates} />
      <SitterAnswers
        dates={dates}
        noText={texts.button.decline}
        yesText={texts.button.apply}
        Popup={ConfirmInvitationPopup}
        popupValues={[
          ownerName,
          locationName(location),
          getFormattedDateRange(dates.startDate, dates.endDate),
        ]}
        onNo={() => dispatch(actions.app.navigation.modal({ scene: 'InvitationDecline', params: address }))}
        refusal={actions.api.sitter.declineInvitation({ data: { id } })}
        acceptance={actions.api.sitter.confirmInvitation({ data: { id } })}
      />
    </>
  );
}
