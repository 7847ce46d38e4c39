import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Filler } from '../../../design/Filler';
import { Row } from '../../../design/Row';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { isPastAssignment } from '../../../model/assignments';
import { locationName } from '../../../model/places';
import { openMap } from '../../../platform/links/open';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import type { PartProps } from './parts';

const BUTTON = {
  secondary: true,
  darkGrey: true,
  small: true,
  smallText: true,
  icon: 'chevron-right',
  lines: 1,
  horizontal: Size.Padding.Tiny,
  iconSize: Size.Icon.Smaller,
} as const;

/** The town and, until the sit is over, the address from the owner's welcome guide. */
export function Place({ ids, sit }: PartProps) {
  const dispatch = useAppDispatch();
  const guide = useAppSelector(selectors.getSitterOwnerWelcomeGuide, ids.assignmentId);
  const address = !sit.ownerIsRedacted && !isPastAssignment(sit) && guide?.homeDetails?.address;
  const { isNarrow } = AppConfig;

  function openListing() {
    const params = { id: sit.listingId ?? ids.listingId };
    dispatch(actions.app.navigation.modalNavigate({ scene: 'SitterOwnerListing', params }));
  }

  return (
    <Spacer padding={Size.Padding.Base} style={styles.block}>
      <Title darkGrey>{locationName(sit.listingLocation, true)}</Title>
      {address ? (
        <Body grey lines={3}>
          {address}
        </Body>
      ) : null}
      {sit.ownerIsActive && (
        <Row style={styles.buttons}>
          <Button
            {...BUTTON}
            text={isNarrow ? texts.button.listing : texts.button.viewListing}
            onPress={openListing}
          />
          {address ? (
            <Button
              {...BUTTON}
              text={isNarrow ? texts.button.mapView : texts.button.getDirections}
              onPress={() => openMap(address)}
            />
          ) : (
            <Filler />
          )}
        </Row>
      )}
    </Spacer>
  );
}

const styles = StyleSheet.create({
  block: { gap: Size.Padding.Small },
  buttons: { gap: Size.Padding.Tiny },
});
