import { addDays } from 'date-fns/addDays';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Button } from '../../../app/design/Button';
import { Spacer } from '../../../app/design/Spacer';
import { Size } from '../../../app/design/tokens';
import { generateAvailabilityCalendarDates } from '../../../app/model/availability';
import { toISODate } from '../../../app/model/dates';
import { CalendarModal } from '../../../app/widgets/CalendarModal';
import type { CalendarSelection } from '../../../app/widgets/CalendarModal/selection';
import type { Examples } from './types';

const period = (from: number, to: number) => ({
  startDate: toISODate(addDays(new Date(), from)),
  endDate: toISODate(addDays(new Date(), to)),
});
const unavailable = [period(3, 5), period(40, 52)];

function Calendar({ opener, ...props }: Partial<ComponentProps<typeof CalendarModal>> & { opener: string }) {
  const [visible, setVisible] = useState(false);
  const [selection, setSelection] = useState<CalendarSelection>({ startDate: null, endDate: null });
  const isComplete = Boolean(selection.startDate && selection.endDate);
  return (
    <>
      <Button small primaryColor width={200} text={opener} onPress={() => setVisible(true)} />
      <CalendarModal
        footer={
          <View style={{ padding: Size.Padding.Small }}>
            <Button primaryColor text="Confirm dates" onPress={() => setVisible(false)} />
          </View>
        }
        footerVisible={isComplete}
        onClose={() => setVisible(false)}
        onSelectedDatesChange={setSelection}
        selection={selection}
        visible={visible}
        {...props}
      />
    </>
  );
}

export const calendar: Examples = {
  'a sitter’s availability': (
    <Calendar
      opener="Availability"
      title="Availability"
      dateRanges={generateAvailabilityCalendarDates({
        availableDates: [period(-7, 30), period(31, 60)],
        unavailableDates: unavailable,
      })}
      isSelectable={false}
      rightButtonDisabled
    />
  ),
  'dates of a sit between others': (
    <Calendar
      opener="Pick dates"
      dateRanges={unavailable.map((range) => ({ ...range, state: 'inactive' }))}
      disableTodaysDate
    />
  ),
  'header of its own': (
    <Calendar
      opener="Filter dates"
      header={
        <Spacer top={Size.TopNavigation.TotalHeight} bottom={Size.Padding.Big} horizontal={Size.Padding.Base}>
          <Body darkGrey>From … To …</Body>
        </Spacer>
      }
    />
  ),
};
