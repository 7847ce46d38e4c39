import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { ToggleSwitch } from '../../../widgets/ToggleSwitch';

type Props = {
  title?: string;
  label?: string;
  isSelected: boolean;
  onChange: (isSelected: boolean) => void;
  noBorder: boolean;
};

/** A row with a switch at its end. */
export const ToggleListItem = ({ title, label, isSelected, onChange, noBorder }: Props) => (
  <Spacer horizontal={Size.Padding.Base}>
    <View style={styles.row}>
      <Spacer flex>
        {title ? <Title darkGrey>{title}</Title> : null}
        {label ? (
          <Body grey small>
            {label}
          </Body>
        ) : null}
      </Spacer>
      <ToggleSwitch defaultValue={isSelected} label={title ?? label} onPress={onChange} />
    </View>
    {!noBorder && <Border lightestGrey />}
  </Spacer>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Size.Padding.Small,
    minHeight: Size.Padding[11],
    paddingVertical: Size.Padding.Small,
  },
});
