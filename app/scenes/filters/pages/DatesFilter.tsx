/*
 * Shows the applied dates and lets the user change them in a calendar. There are two sets of
 * dates: `dates` belongs to the parent, `picked` is a draft that lives here. Opening copies the
 * first into the second, picking changes only the draft, and "Done" hands the draft to `onChange`.
 * Closing in another way leaves the parent's dates as they were.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../design/Button';
import type { TestID } from '../../../design/base/useTestID';
import { Size } from '../../../design/tokens';
import { toISODate } from '../../../model/dates';
import { texts } from '../../../texts/texts';
import { announceButton, CalendarModal, type CalendarSelection } from '../../../widgets/CalendarModal';
import { DateFields } from '../../../widgets/DateFields';
import { PinnedFooter } from '../../../widgets/PinnedFooter';

export type Dates = { dateFrom?: string | null; dateTo?: string | null };

export const NO_DATES = { dateFrom: null, dateTo: null };

type Props = { dates: Dates; onChange: (dates: Dates) => void; disabled?: boolean; testID?: TestID };

/** "From" and "To", which open a calendar. Dates that are picked or cleared there take effect only after "Done". */
export function DatesFilter({ dates, onChange, disabled, testID }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [picked, setPicked] = useState(dates);

  function open() {
    // Starting again from the applied dates discards a draft left behind when the calendar was
    // closed without "Done".
    setPicked({ dateFrom: dates.dateFrom, dateTo: dates.dateTo });
    setIsOpen(true);
  }

  // Decides whether "Done" is shown. A start needs an end. Without a start, there must be applied
  // dates to clear: emptying an applied 1 to 5 May counts as finished, but an empty calendar with
  // nothing applied doesn't.
  const isFinished = ({ dateFrom, dateTo }: Dates) =>
    dateFrom ? Boolean(dateTo) : Boolean(dates.dateFrom || dates.dateTo);

  function pick({ startDate, endDate }: CalendarSelection) {
    const next = { dateFrom: dayOf(startDate), dateTo: dayOf(endDate) };
    setPicked(next);
    // Checks `next`, because `picked` still has the previous dates until the next render.
    if (isFinished(next)) announceButton(texts.button.done);
  }

  function done() {
    onChange(picked);
    setIsOpen(false);
  }

  return (
    <View>
      <DateFields
        dates={disabled ? null : selectionOf(dates)}
        disabled={disabled}
        onPress={open}
        testID={testID}
      />
      <CalendarModal
        footer={
          <PinnedFooter isBelow>
            <Button primaryColor text={texts.button.done} onPress={done} />
          </PinnedFooter>
        }
        footerVisible={isFinished(picked)}
        header={
          <View style={styles.aboveCalendar}>
            <DateFields dates={selectionOf(picked)} />
          </View>
        }
        onClose={() => setIsOpen(false)}
        onSelectedDatesChange={pick}
        selection={selectionOf(picked)}
        visible={isOpen}
      />
    </View>
  );
}

const selectionOf = ({ dateFrom, dateTo }: Dates) => ({ startDate: dateFrom, endDate: dateTo });
/**
 * A missing or empty date becomes null, so a cleared day reaches `onChange` as null, not
 * undefined.
 */
const dayOf = (date?: Date | string | null) => (date ? toISODate(date) : null);

const styles = StyleSheet.create({
  aboveCalendar: {
    paddingTop: Size.TopNavigation.TotalHeight,
    paddingHorizontal: Size.Padding.Base,
    paddingBottom: Size.Padding.Big,
  },
});
