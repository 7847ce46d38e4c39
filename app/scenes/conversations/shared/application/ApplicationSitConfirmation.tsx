import { actions } from '../../../../actions/actions';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useLoad } from '../../../../hooks/useLoad';
import type { ParamsOf } from '../../../../model/navigation/params';
import type { DateRange } from '../../../../model/records/common';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { DateRangeListItem } from '../../../../widgets/DateRangeListItem';
import { Loaded } from '../../../../widgets/Loaded';
import { ConfirmSitPopup } from './popups';
import { SitterAnswers } from './SitterAnswers';
import { useRecord } from './useRecord';

type Props = { address: ParamsOf<'SitConfirmationDecline'>; dates: DateRange };

/** The sitter answers the owner's request to confirm the sit. */
export function ApplicationSitConfirmation({ address, dates }: Props) {
  const dispatch = useAppDispatch();
  const { applicationId: id, assignmentId, listingId } = address;
  const application = useRecord(selectors.app.getSitterApplicationForEditing, id);
  const answer = useLoad(actions.api.sitter.loadApplication({ data: { id } }), application);
  if (answer !== 'there') return <Loaded small answer={answer} />;

  const data = { id, assignmentId, listingId };
  return (
    <>
      <DateRangeListItem {...dates} />
      <SitterAnswers
        dates={dates}
        noText={texts.button.decline}
        yesText={texts.button.agreeToSit}
        Popup={ConfirmSitPopup}
        onNo={() =>
          dispatch(actions.app.navigation.modal({ scene: 'SitConfirmationDecline', params: address }))
        }
        refusal={actions.api.sitter.declineSitConfirmation({ data })}
        acceptance={actions.api.sitter.confirmApplication({ data })}
      />
    </>
  );
}
