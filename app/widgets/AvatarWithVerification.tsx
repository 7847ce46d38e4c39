import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Component } from '../design/base/Component';
import { Icon, type IconName } from '../design/Icon';
import { Spacer } from '../design/Spacer';
import { Palette, Size } from '../design/tokens';
import { VerificationLevel } from '../model/enums';
import { texts } from '../texts/texts';
import { AvatarPhoto, type AvatarPhotoType } from './AvatarPhoto';

/** @public */
export type AvatarWithVerificationTypes = AvatarPhotoType & {
  verificationLevel?: string;
  /** The outer box doesn't stretch. */
  noFlex?: boolean;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

const { hasVerifiedIdCheck, hasVerifiedCriminalBackgroundCheck } =
  texts.scene.profileVerifications.actionListItems;

const BADGES = new Map<string | undefined, { icon: IconName; label: string }>([
  [VerificationLevel.STANDARD, { icon: 'id-verification', label: hasVerifiedIdCheck }],
  [VerificationLevel.ENHANCED, { icon: 'background-checked', label: hasVerifiedCriminalBackgroundCheck }],
]);

/** A medium or big avatar with a badge for the member's verification level. */
export class AvatarWithVerification extends Component<AvatarWithVerificationTypes> {
  static componentName = 'AvatarPhoto';

  override render() {
    const { verificationLevel, noFlex, onPress, containerStyle, ...avatarProps } = this.props;
    const { big } = avatarProps;
    const badge = BADGES.get(verificationLevel);
    const avatar = <AvatarPhoto {...avatarProps} medium={!big} />;
    return (
      <Spacer flex={!noFlex} center>
        <Spacer style={[big ? styles.containerBig : styles.containerMedium, containerStyle]}>
          {onPress ? (
            <TouchableOpacity
              accessibilityRole="button"
              aria-label={texts.button.viewProfile}
              onPress={() => onPress()}
              testID={this.testID('AvatarPressArea', 'TouchableOpacity')}
            >
              {avatar}
            </TouchableOpacity>
          ) : (
            avatar
          )}
          {badge && (
            <View accessible role="img" aria-label={badge.label} style={styles.verificationBadgeContainer}>
              <Icon name={badge.icon} size={Size.Icon.Small} color={Palette.Primary.color()} />
            </View>
          )}
        </Spacer>
      </Spacer>
    );
  }
}

export const styles = StyleSheet.create({
  containerMedium: { paddingHorizontal: 0, paddingVertical: Size.Padding.Tiny },
  containerBig: { paddingHorizontal: 0, paddingBottom: Size.Padding.Small },
  verificationBadgeContainer: {
    position: 'absolute',
    top: '75%',
    left: -10,
    width: Size.Icon.Badge,
    height: Size.Icon.Badge,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Size.Padding.Big,
    backgroundColor: Palette.Utility.White.color(),
  },
});
