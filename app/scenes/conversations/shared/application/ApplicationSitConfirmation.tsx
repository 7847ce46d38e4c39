import { actions } from '../../../../actions/actions';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useLoadOnce } from '../../../../hooks/useLoad';
import type { ParamsOf } from '../../../../model/navigation/params';
import type { DateRange } from '../../../../model/records/common';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { DateRangeListItem } from '../../../../widgets/DateRangeListItem';
import { Loaded } from '../../../../widgets/Loaded';
import { ConfirmSitPopup } from './popups';
import { SitterAnswers } from './SitterAnswers';
import { useRecord } from './useRecord';

type Props = { ids: ParamsOf<'SitConfirmationDecline'>; dates: DateRange };

/** The sitter's card for an owner's request to confirm the sit: agree or decline. */
export function ApplicationSitConfirmation({ ids, dates }: Props) {
  const dispatch = useAppDispatch();
  const { applicationId: id, assignmentId, listingId } = ids;
  const application = useRecord(selectors.app.getSitterApplicationForEditing, id);
  const loadState = useLoadOnce(actions.api.sitter.loadApplication({ data: { id } }), application);
  if (loadState !== 'ready') return <Loaded small loadState={loadState} />;

  const data = { id, assignmentId, listingId };
  return (
    <>
      <DateRangeListItem {...dates} />
      <SitterAnswers
        dates={dates}
        declineText={texts.button.decline}
        acceptText={texts.button.agreeToSit}
        Popup={ConfirmSitPopup}
        onDecline={() =>
          dispatch(actions.app.navigation.modal({ scene: 'SitConfirmationDecline', params: ids }))
        }
        declineRequest={actions.api.sitter.declineSitConfirmation({ data })}
        acceptRequest={actions.api.sitter.confirmApplication({ data })}
        reloadRequest={actions.api.sitter.loadApplication({
          forceReload: true,
          suppressError: true,
          data: { id },
        })}
      />
    </>
  );
}
