/*
 * Draws the row for inviting friends, with a line beneath it as a sibling, so that the line lies
 * outside the pressable area. When disabled, the row keeps its place but has a paler label and no
 * chevron.
 */
import { StyleSheet } from 'react-native';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { useTestID } from '../../../design/base/useTestID';
import { Icon } from '../../../design/Icon';
import { Touchable } from '../../../design/Touchable';
import { Palette, Size } from '../../../design/tokens';
import { texts } from '../../../texts/texts';

type Props = { disabled: boolean; onPress: () => void; testID?: string };

const { Grey } = Palette.Utility;

/** The only row of `Account` with an icon in front of its label. */
export function ReferFriendsRow({ disabled, onPress, ...props }: Props) {
  const testID = useTestID('Row', props.testID);
  return (
    <>
      <Touchable
        accessibilityRole="button"
        activeOpacity={1}
        disabled={disabled}
        onPress={onPress}
        style={styles.row}
        testID={testID()}
      >
        <Icon name="refer" color={Palette.Primary.color()} />
        <Body bold flex color={Grey.color(disabled ? 300 : 900)}>
          {texts.scene.account.sections.referFriends}
        </Body>
        {!disabled && <Icon name="chevron-right" color={Grey.color()} />}
      </Touchable>
      <Border lightestGrey style={styles.line} />
    </>
  );
}

/**
 * The row gives up one hairline of its height. With a line of that thickness below, both together
 * come to exactly `Size.ButtonHeight.Bigger`, in step with anything else of that height.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Size.Padding.Tiny,
    height: Size.ButtonHeight.Bigger - StyleSheet.hairlineWidth,
    paddingHorizontal: Size.Padding.Base,
  },
  line: { marginHorizontal: Size.Padding.Base },
});
