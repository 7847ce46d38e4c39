/*
 * Shows the avatar, name and place of the person who looks after the home, and opens their profile
 * from the avatar. Two flags change the picture independently: an inactive sitter is dimmed and
 * cannot be pressed, while a redacted one loses photo and name.
 */
import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { locationName } from '../../../model/places';
import { texts } from '../../../texts/texts';
import { AvatarWithVerification } from '../../../widgets/AvatarWithVerification';
import type { PartProps } from './parts';

/** The sitter of the sit. Renders nothing while the dates have none. */
export function Sitter({ sit, testID }: Omit<PartProps, 'ids'>) {
  // Must stay above the early return, as a hook may not be called on some renders and skipped on
  // others.
  const dispatch = useAppDispatch();
  const { profileId: id, sitterIsActive, sitterIsRedacted } = sit;
  if (!id) return null;
  // Defined after the check for a missing id, so the profile scene always gets a real one.
  const openProfile = () =>
    dispatch(actions.app.navigation.modalNavigate({ scene: 'OwnerSitterProfile', params: { id } }));

  return (
    <Spacer padding={Size.Padding.Base} style={!sitterIsActive && styles.inactive}>
      <AvatarWithVerification
        big
        noFlex
        photo={sitterIsRedacted ? null : sit.sitterAvatarPhoto}
        verificationLevel={sit.profileVerificationLevel}
        onPress={sitterIsActive ? openProfile : undefined}
        testID={testID('SitterAvatar')}
      />
      <Title center darkGrey>
        {sitterIsRedacted ? texts.title.formerMember : sit.profileName}
      </Title>
      <Body center grey small>
        {locationName(sit.profileLocation, true)}
      </Body>
    </Spacer>
  );
}

const styles = StyleSheet.create({ inactive: { opacity: uiConstants.OPACITY_MID } });
