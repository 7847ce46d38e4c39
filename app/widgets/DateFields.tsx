import { StyleSheet, View } from 'react-native';
import { Body } from '../design/Body';
import { Border } from '../design/Border';
import type { TestID } from '../design/base/useTestID';
import { Touchable } from '../design/Touchable';
import { Size } from '../design/tokens';
import { uiConstants } from '../design/uiConstants';
import { getFormattedDateRange, toISODate } from '../model/dates';
import { texts } from '../texts/texts';
import type { CalendarSelection } from './CalendarModal';
import { DateBlock } from './Date';

type Props = {
  dates: CalendarSelection | null;
  /** Without it, the fields can't be pressed. */
  onPress?: () => void;
  disabled?: boolean;
  /** Larger, and with the margins of a page that asks for nothing but the dates. */
  big?: boolean;
  testID?: TestID;
};

const ENDS = [
  { field: 'startDate', name: 'from' },
  { field: 'endDate', name: 'to' },
] as const;

/** The fields "From" and "To", side by side. */
export function DateFields({ dates, onPress, disabled, big, testID }: Props) {
  return (
    <View style={[styles.fields, big && styles.inset]}>
      {ENDS.map(({ field, name }) => {
        const date = dates?.[field];
        const day = date && toISODate(date);
        const label = texts.label[name];
        return (
          <Touchable
            key={name}
            accessibilityRole={onPress && 'button'}
            activeOpacity={uiConstants.OPACITY}
            disabled={disabled || !onPress}
            onPress={onPress}
            style={styles.field}
            testID={name === 'from' ? testID?.('date-selector-touchable', 'Touchable') : undefined}
          >
            <View
              accessibilityRole="image"
              // Keeps React Native from flattening this view away, since the view has a label but no look of its own.
              collapsable={false}
              aria-label={day ? `${label} ${getFormattedDateRange(day, null)}` : label}
              style={[styles.value, big && styles.bigValue]}
            >
              {day ? (
                <DateBlock date={day} dayNames={false} />
              ) : (
                <Body grey={!disabled} lightGrey={disabled} testID={testID?.(`${name}-text`)}>
                  {label}
                </Body>
              )}
            </View>
            <Border lightGrey />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: Size.Padding.Base },
  inset: { paddingHorizontal: Size.Padding.Base },
  field: { flex: 1 },
  value: { height: Size.ButtonHeight.Base, justifyContent: 'center' },
  bigValue: { height: Size.ButtonHeight.Big },
});
