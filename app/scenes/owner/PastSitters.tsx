/*
 * Shows the owner's finished sits as cards under two large numbers: how many different sitters
 * came, and how many sits there were. The list comes from one request, while the numbers are read
 * through selectors of their own. Pressing a card opens the sit's page as a past one.
 */
import { StyleSheet } from 'react-native';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Font, Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import type { SitParams } from '../../model/navigation/params/common';
import { pad } from '../../model/strings';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { PastSitsList } from '../../widgets/PastSitsList';
import { OwnerConfirmedAssignmentCard } from '../dashboard/shared/OwnerConfirmedAssignmentCard';

/** The owner's past sits, with how many sitters have looked after the home. */
export function PastSitters() {
  const testID = useScene('OwnerPastSitters');
  const dispatch = useAppDispatch();
  const sits = useAppSelector(selectors.getOwnerPastAssignments);
  // Only the list of sits decides the loading state. The counts below are shown as they stand in
  // the store.
  const loadState = useLoad(actions.api.owner.loadPastAssignments(), sits);
  const sitsCount = useAppSelector(selectors.getOwnerPastAssignmentsCount);
  // Counts people and not visits. Three sits by two sitters give 2 here and 3 in `sitsCount`,
  // shown as 02 and 03.
  const sittersCount = useAppSelector(selectors.app.getUniquePastSittersCount);
  const petsCount = useAppSelector(selectors.app.getOwnerPetsCount);

  // The card supplies the ids and this adds the type. `as const` keeps 'past' a literal, since a
  // plain string would be too wide for the scene's params.
  function open(sit: SitParams) {
    const params = { ...sit, assignmentType: 'past' } as const;
    dispatch(actions.app.navigation.modalNavigate({ scene: 'OwnerAssignment', params }));
  }

  // The order inside `counts` matters to the test of this page, which reads the first two numbers
  // as sitters, then sits.
  return (
    <PastSitsList
      loadState={loadState}
      title={texts.title.myPastSitters}
      counts={
        <>
          <Title darkGrey large>
            {pad(sittersCount)}
          </Title>
          <Body center darkGrey>
            {texts.format(texts.text.sittersLookedAfterMyPetsAndHome, petsCount)}
          </Body>
          <Spacer top={Size.Padding.Small} />
          <Body darkGrey style={styles.count}>
            {pad(sitsCount)}
          </Body>
          <Body center darkGrey>
            {texts.text.numberOfDatesBeenAway}
          </Body>
        </>
      }
      sits={sits}
      renderCard={(sit) => (
        <OwnerConfirmedAssignmentCard sit={sit} onItemPress={open} onItemPressAlwaysEnabled={false} />
      )}
      testID={testID()}
    />
  );
}

/**
 * Brings the second number, a `Body`, up to title size. Font size and line height are taken for
 * the same value, 700, and should change together.
 */
const styles = StyleSheet.create({
  count: { fontSize: Font.Title.size(700), lineHeight: Font.Title.lineHeight(700) },
});
