import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Button } from '../../../design/Button';
import { Touchable } from '../../../design/Touchable';
import { Size } from '../../../design/tokens';
import type { TestID } from '../../../hooks/useTestID';
import { getFormattedDateRange, toISODate } from '../../../model/dates';
import { texts } from '../../../texts/texts';
import { CalendarModal } from '../../../widgets/CalendarModal';
import { DateBlock } from '../../../widgets/Date';
import { PinnedFooter } from '../../../widgets/PinnedFooter';

export type Dates = { dateFrom?: string | null; dateTo?: string | null };

export const NO_DATES = { dateFrom: null, dateTo: null };

type Props = { dates: Dates; onChange: (dates: Dates) => void; disabled?: boolean; testID?: TestID };

/** "From" and "To", which open a calendar. What is picked there counts only after "Done". */
export function DatesFilter({ dates, onChange, disabled, testID }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [picked, setPicked] = useState(dates);

  function open() {
    setPicked({ dateFrom: dates.dateFrom, dateTo: dates.dateTo });
    setIsOpen(true);
  }

  function done() {
    onChange(picked);
    setIsOpen(false);
  }

  return (
    <View>
      <Selectors dates={disabled ? NO_DATES : dates} disabled={disabled} onPress={open} testID={testID} />
      <CalendarModal
        footer={
          <PinnedFooter>
            <Button primaryColor text={texts.button.done} onPress={done} />
          </PinnedFooter>
        }
        footerVisible={Boolean(picked.dateFrom && picked.dateTo)}
        header={
          <View style={styles.aboveCalendar}>
            <Selectors dates={picked} />
          </View>
        }
        headerMaxSize={CALENDAR_HEADER_SIZE}
        headerMinSize={CALENDAR_HEADER_SIZE}
        onClose={() => setIsOpen(false)}
        onSelectedDatesChange={({ startDate, endDate }) =>
          setPicked({ dateFrom: dayOf(startDate), dateTo: dayOf(endDate) })
        }
        selection={{ startDate: picked.dateFrom, endDate: picked.dateTo }}
        visible={isOpen}
      />
    </View>
  );
}

const dayOf = (date?: Date | string | null) => (date ? toISODate(date) : null);

const ENDS = [
  { field: 'dateFrom', name: 'from' },
  { field: 'dateTo', name: 'to' },
] as const;

function Selectors({ dates, disabled, onPress, testID }: Omit<Props, 'onChange'> & { onPress?: () => void }) {
  return (
    <View style={styles.selectors}>
      {ENDS.map(({ field, name }) => {
        const date = dates[field];
        const label = texts.label[name];
        return (
          <Touchable
            key={name}
            aria-label={date ? `${label} ${getFormattedDateRange(date, null)}` : label}
            disabled={disabled || !onPress}
            onPress={onPress}
            accessibilityRole="button"
            style={styles.selector}
            testID={name === 'from' ? testID?.('date-selector-touchable', 'Touchable') : undefined}
          >
            <View style={styles.value}>
              {date ? (
                <DateBlock date={date} dayNames={false} />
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

const CALENDAR_HEADER_SIZE = 185;

const styles = StyleSheet.create({
  selectors: { flexDirection: 'row', gap: Size.Padding.Base },
  selector: { flex: 1 },
  value: { height: Size.ButtonHeight.Base, justifyContent: 'center' },
  aboveCalendar: {
    paddingTop: Size.TopNavigation.TotalHeight,
    paddingHorizontal: Size.Padding.Base,
    paddingBottom: Size.Padding.Big,
  },
});
