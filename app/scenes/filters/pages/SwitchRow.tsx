/*
 * Shows a text with a toggle switch and an optional icon. The row keeps no state: `isOn` comes
 * from the parent, and a press is handed back through `onChange`. The text is also the label of
 * the switch, by which the tests find it.
 */
import { StyleSheet } from 'react-native';
import { Body } from '../../../design/Body';
import { Icon, type IconName } from '../../../design/Icon';
import { Row } from '../../../design/Row';
import { Palette, Size } from '../../../design/tokens';
import { ToggleSwitch } from '../../../widgets/ToggleSwitch';

type Props = {
  text: string;
  icon?: IconName;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  testID?: string;
};

export function SwitchRow({ text, icon, isOn, onChange, testID }: Props) {
  return (
    <Row middle style={styles.row} testID={testID}>
      <Icon name={icon} color={Palette.Utility.Grey.color(900)} />
      <Body darkGrey flex>
        {text}
      </Body>
      <ToggleSwitch defaultValue={isOn} label={text} onPress={onChange} />
    </Row>
  );
}

const styles = StyleSheet.create({ row: { gap: Size.Padding.Small } });
