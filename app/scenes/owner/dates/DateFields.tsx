/*
 * Draws the two ends of a date selection as columns of equal width and keeps no state of its own.
 * Each column shows its label until its date exists, then a date block. Both share one `onPress`,
 * so pressing either column does the same thing.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Touchable } from '../../../design/Touchable';
import { Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { getFormattedDateRange, toISODate } from '../../../model/dates';
import { texts } from '../../../texts/texts';
import type { CalendarSelection } from '../../../widgets/CalendarModal';
import { DateBlock } from '../../../widgets/Date';

type Props = {
  dates: CalendarSelection | null;
  /** Without it the fields only show. */
  onPress?: () => void;
};

/** From and To, side by side. */
export function DateFields({ dates, onPress }: Props) {
  return (
    <View style={styles.fields}>
      <DateField label={texts.label.from} date={dates?.startDate} onPress={onPress} />
      <DateField label={texts.label.to} date={dates?.endDate} onPress={onPress} />
    </View>
  );
}

type FieldProps = { label: string; date: CalendarSelection['startDate']; onPress?: () => void };

function DateField({ label, date, onPress }: FieldProps) {
  // A missing date passes through `&&` unchanged, so `day` stays falsy and the label takes the
  // place of the date block.
  const day = date && toISODate(date);
  // The spoken name begins with the label even when a date is shown, because the date block isn't
  // given the label. Without `onPress` the role is undefined and the touchable is disabled, so no
  // button is offered.
  return (
    <Touchable
      accessibilityRole={onPress && 'button'}
      activeOpacity={uiConstants.OPACITY}
      aria-label={day ? `${label}, ${getFormattedDateRange(day, null)}` : label}
      disabled={!onPress}
      onPress={onPress}
      style={styles.field}
    >
      <View style={styles.value}>
        {day ? <DateBlock date={day} dayNames={false} /> : <Body grey>{label}</Body>}
      </View>
      <Border lightGrey />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: Size.Padding.Base, paddingHorizontal: Size.Padding.Base },
  field: { flex: 1 },
  value: { height: Size.ButtonHeight.Big, justifyContent: 'center' },
});
