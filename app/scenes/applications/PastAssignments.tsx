import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useProgress } from '../../hooks/useProgress';
import { useScene } from '../../hooks/useScene';
import type { SitParams } from '../../model/navigation/params/common';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { DateBlock } from '../../widgets/Date';
import { PastSitsList } from '../../widgets/PastSitsList';
import { SitterConfirmedAssignmentCard } from '../dashboard/shared/SitterConfirmedAssignmentCard';

/** Every sit that the sitter has finished, the latest first. */
export function PastAssignments() {
  const testID = useScene('SitterPastAssignments');
  const dispatch = useAppDispatch();
  const sits = useAppSelector(selectors.getSitterProfilePastAssignments);
  const load = actions.app.sitter.loadPastAssignments();
  const loadState = useLoad(load, sits);
  // The server's count may not have arrived yet. The number of sits in the store is right only once all pages have loaded.
  const loadedCount = useProgress(load).hasSucceeded ? sits.length : '…';
  const count = useAppSelector(selectors.getSitterPastAssignmentsCount) || loadedCount;

  const open = (params: SitParams) =>
    dispatch(actions.app.navigation.modalNavigate({ scene: 'SitterAssignment', params }));

  return (
    <PastSitsList
      loadState={loadState}
      title={texts.title.yourPastSits}
      counts={
        <>
          <DateBlock noLabels bigLabel={count} dayNames={false} />
          <Body center darkGrey>
            {texts.format(texts.text.sitsCompleteCount, count)}
          </Body>
        </>
      }
      sits={sits}
      renderCard={(sit) => <SitterConfirmedAssignmentCard sit={sit} onItemPress={open} />}
      testID={testID()}
    />
  );
}
