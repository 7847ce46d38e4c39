import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, type ReactElement, useState } from 'react';
import { AppState, StyleSheet } from 'react-native';
import type { CalendarDateRange, CalendarState } from '../../model/availability';
import { InStore } from '../../testing/InStore';
import { CalendarModal } from '.';
import { CalendarCard } from './CalendarCard';
import type { CalendarSelection } from './selection';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 1, 18) }));
afterEach(async () => {
  await cleanup();
  jest.useRealTimers();
});

const range = (start: number, end: number, state: CalendarState): CalendarDateRange => ({
  startDate: `2024-05-${String(start).padStart(2, '0')}`,
  endDate: `2024-05-${String(end).padStart(2, '0')}`,
  state,
});

const reported = jest.fn();
const inDays = ({ startDate, endDate }: CalendarSelection) =>
  [startDate, endDate].map((date) => (date ? new Date(date).getDate() : null));

function Calendar({
  start,
  end,
  ...props
}: { start?: number; end?: number } & Partial<ComponentProps<typeof CalendarModal>>) {
  const dateOf = (day?: number) => (day ? new Date(2024, 4, day) : null);
  const [selection, setSelection] = useState<CalendarSelection>({
    startDate: dateOf(start),
    endDate: dateOf(end),
  });
  return (
    <InStore>
      <CalendarModal
        visible
        onClose={jest.fn()}
        onSelectedDatesChange={(next) => {
          reported(inDays(next));
          setSelection(next);
        }}
        selection={selection}
        {...props}
      />
    </InStore>
  );
}

/** Runs the pending timers after each render, since the list renders some of its months later. */
async function open(calendar: ReactElement) {
  const { rerender } = await render(calendar);
  const rerenderCalendar = async (next: ReactElement) => {
    await rerender(next);
    await act(() => jest.runOnlyPendingTimers());
  };
  await rerenderCalendar(calendar);
  return rerenderCalendar;
}

const day = (number: number) => screen.getByLabelText(new RegExp(`^${number} May 2024`));
const press = (number: number) => fireEvent.press(day(number));

test('a month is cut into weeks from Monday to Sunday', () => {
  const weeksOf = (year: number, month: number) =>
    CalendarCard.getWeeksDays(new Date(year, month, 1)).map(({ days }) =>
      days.map((cell) => (cell.activeMonth ? cell.day : `${cell.month}/${cell.day}`)).join(' '),
    );
  expect(weeksOf(2021, 1)).toEqual([
    '1 2 3 4 5 6 7',
    '8 9 10 11 12 13 14',
    '15 16 17 18 19 20 21',
    '22 23 24 25 26 27 28',
  ]);
  const august = weeksOf(2021, 7);
  expect(august).toHaveLength(6);
  expect([august[0], august[5]]).toEqual(['6/26 6/27 6/28 6/29 6/30 6/31 1', '30 31 8/1 8/2 8/3 8/4 8/5']);
});

test.each([
  ['a day before the start becomes the new start', { start: 8 }, 6, [6, null]],
  ['a second press on the start selects that single day', { start: 8 }, 8, [8, 8]],
  ['a later day becomes the end', { start: 3 }, 9, [3, 9]],
  ['a day after an unavailable range starts a new selection', { start: 3 }, 15, [15, null]],
  ['a press after a complete selection starts a new one', { start: 3, end: 5 }, 8, [8, null]],
  ['the first press starts a selection', {}, 8, [8, null]],
  ['a selection can begin today', {}, 1, [1, null]],
])('%s', async (_, selection, pressed, expected) => {
  await open(<Calendar {...selection} dateRanges={[range(10, 12, 'inactive')]} />);
  await press(pressed);
  expect(reported).toHaveBeenLastCalledWith(expected);
});

test('past days and days of a range can’t be pressed, nor any day if `isSelectable` is false', async () => {
  const dateRanges = [range(10, 12, 'inactive'), range(14, 15, 'active')];
  reported.mockClear();
  const rerenderCalendar = await open(<Calendar disableTodaysDate dateRanges={dateRanges} />);
  for (const number of [1, 10, 14]) {
    expect(day(number)).toBeDisabled();
    await press(number);
  }
  await rerenderCalendar(<Calendar dateRanges={dateRanges} isSelectable={false} />);
  await press(20);
  expect(reported).not.toHaveBeenCalled();
  expect(day(10)).toHaveAccessibleName('10 May 2024, unavailable');
  expect(day(1)).toHaveAccessibleName('1 May 2024, today');
});

test('the days of a range join into a bar that breaks at the week’s end', async () => {
  await open(<Calendar dateRanges={[range(10, 13, 'active'), range(14, 14, 'active')]} />);
  const corners = (number: number) => {
    const { borderTopLeftRadius, borderTopRightRadius } = StyleSheet.flatten(day(number).props.style);
    return [borderTopLeftRadius, borderTopRightRadius]
      .map((radius) => (radius === 0 ? 'square' : 'round'))
      .join(' ');
  };
  // 12 May was a Sunday.
  expect([10, 11, 12, 13, 14].map(corners)).toEqual([
    'round square',
    'square square',
    'square round',
    'round round',
    'round round',
  ]);
});

test('a selection is visible in each month that it overlaps, and a press re-renders only those', async () => {
  await open(<Calendar start={30} />);
  const renderSpy = jest.spyOn(CalendarCard.prototype, 'render');
  const selected = () => screen.queryAllByRole('button', { selected: true }).length;
  await press(31);
  expect([selected(), renderSpy.mock.calls.length]).toEqual([2, 1]);
  await press(31);
  await fireEvent.press(screen.getByLabelText('2 July 2024'));
  expect([selected(), renderSpy.mock.calls.length]).toEqual([1 + 30 + 2, 1 + 1 + 3]);
  await fireEvent.press(screen.getByText('Clear'));
  expect(selected()).toBe(0);
});

test('the header’s button clears the selection, unless it has an action of its own', async () => {
  const action = jest.fn();
  const rerenderCalendar = await open(<Calendar start={8} />);
  await fireEvent.press(screen.getByText('Clear'));
  expect(reported).toHaveBeenLastCalledWith([null, null]);
  reported.mockClear();
  await rerenderCalendar(<Calendar start={8} rightButtonAction={action} rightButtonText="Edit" />);
  await fireEvent.press(screen.getByText('Edit'));
  expect(action).toHaveBeenCalledTimes(1);
  expect(reported).not.toHaveBeenCalled();
});

test('a calendar that is opened again after days in memory starts at the current day', async () => {
  const rerenderCalendar = await open(<Calendar disableTodaysDate />);
  expect(screen.getByText('May 2024')).toBeTruthy();
  await rerenderCalendar(<Calendar disableTodaysDate visible={false} />);
  jest.setSystemTime(new Date(2024, 5, 2, 9));
  await rerenderCalendar(<Calendar disableTodaysDate />);
  expect(screen.queryByText('May 2024')).toBeNull();
  expect(screen.getByLabelText('2 June 2024, today')).toBeDisabled();
  expect(screen.getByLabelText('3 June 2024')).toBeEnabled();
});

test('an open calendar updates the current day when the app returns to the foreground', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  await open(<Calendar disableTodaysDate />);
  jest.setSystemTime(new Date(2024, 4, 2, 9));
  await act(() => {
    for (const [, listener] of listen.mock.calls) listener('active');
  });
  expect(day(1)).toHaveAccessibleName('1 May 2024');
  expect(day(2)).toHaveAccessibleName('2 May 2024, today');
  expect(day(2)).toBeDisabled();
});
