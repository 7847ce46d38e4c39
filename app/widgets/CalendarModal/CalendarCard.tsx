import { getDaysInMonth } from 'date-fns/getDaysInMonth';
import { PureComponent } from 'react';
import { View } from 'react-native';
import { Row } from '../../design/Row';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Palette, Size } from '../../design/tokens';
import { CALENDAR_STATE, type CalendarDateRange } from '../../model/availability';
import { toISODate } from '../../model/dates';
import { texts } from '../../texts/texts';
import { Day } from './Day';
import { DAY_STATUS } from './dayStatus';
import { MonthGrid } from './MonthGrid';
import { styles } from './styles';

export type CalendarDayCell = {
  /** The day number. */
  id: number;
  /** Whether the day belongs to the month shown, not to the one before or after it. */
  activeMonth: boolean;
  day: number;
  month: number;
  year: number;
  /** "YYYY-MM-DD", as in `dateRanges`. */
  date: string;
};

type Week = { id: number; days: CalendarDayCell[] };
type Span = { startDate: string; endDate: string };
type SpanFlags = { inside: number; joinsPrevious: number; joinsNext: number };

export type CalendarCardProps = {
  year: number;
  /** From 0 to 11. */
  month: number;
  /** "YYYY-MM-DD". */
  today: string;
  selected?: Span | null;
  dateRanges?: readonly CalendarDateRange[];
  selectedColour?: string;
  disableTodaysDate?: boolean;
  onDatePress?: (cell: CalendarDayCell) => void;
};

const MONTHS = [
  'january',
  'february',
  'march',
  'april',
  'may',
  'june',
  'july',
  'august',
  'september',
  'october',
  'november',
  'december',
] as const;

const AVAILABLE: SpanFlags = {
  inside: DAY_STATUS.ACTIVE,
  joinsPrevious: DAY_STATUS.PREV_ACTIVE,
  joinsNext: DAY_STATUS.NEXT_ACTIVE,
};
const SELECTED: SpanFlags = {
  inside: DAY_STATUS.SELECTED,
  joinsPrevious: DAY_STATUS.PREV_SELECTED,
  joinsNext: DAY_STATUS.NEXT_SELECTED,
};

const contains = ({ startDate, endDate }: Span, { date }: CalendarDayCell) =>
  startDate <= date && date <= endDate;

/** A month as weeks from Monday to Sunday. */
export class CalendarCard extends PureComponent<CalendarCardProps> {
  static getWeeksDays(firstDay: Date): Week[] {
    const [year, month] = [firstDay.getFullYear(), firstDay.getMonth()];
    const daysBefore = (firstDay.getDay() + 6) % 7;
    const weeks = Math.ceil((daysBefore + getDaysInMonth(firstDay)) / 7);
    return Array.from({ length: weeks }, (_, id) => ({
      id,
      days: Array.from({ length: 7 }, (__, position) => {
        const date = new Date(year, month, 1 - daysBefore + 7 * id + position);
        const day = date.getDate();
        return {
          id: day,
          activeMonth: date.getMonth() === month,
          day,
          month: date.getMonth(),
          year: date.getFullYear(),
          date: toISODate(date),
        };
      }),
    }));
  }

  /** Not cached, because the list reuses a card for another month as it scrolls. */
  private get weeks() {
    return CalendarCard.getWeeksDays(new Date(this.props.year, this.props.month, 1));
  }

  /** The flags that a range or the selection gives the day at `position` of its week. */
  getDayStatus(span: Span, { days }: Week, position: number, flags: SpanFlags): number {
    const joins = (neighbour?: CalendarDayCell) => neighbour?.activeMonth && contains(span, neighbour);
    return contains(span, days[position])
      ? flags.inside +
          (joins(days[position - 1]) ? flags.joinsPrevious : 0) +
          (joins(days[position + 1]) ? flags.joinsNext : 0)
      : 0;
  }

  dayStatusHandler(week: Week, position: number): number {
    const { dateRanges = [], disableTodaysDate, selected, today } = this.props;
    const cell = week.days[position];
    const range = dateRanges.find((candidate) => contains(candidate, cell));
    const isToday = cell.date === today;
    return (
      DAY_STATUS.NORMAL +
      (range?.state === CALENDAR_STATE.Active ? this.getDayStatus(range, week, position, AVAILABLE) : 0) +
      (range?.state === CALENDAR_STATE.Inactive ? DAY_STATUS.INACTIVE : 0) +
      (selected ? this.getDayStatus(selected, week, position, SELECTED) : 0) +
      (isToday ? DAY_STATUS.TODAY : 0) +
      (cell.activeMonth ? 0 : DAY_STATUS.DIMMED) +
      (cell.date < today || (isToday && disableTodaysDate) ? DAY_STATUS.DISABLED : 0)
    );
  }

  private onDayPress = (day: number) => {
    const cells = this.weeks.flatMap(({ days }) => days);
    const pressed = cells.find((cell) => cell.activeMonth && cell.day === day);
    if (pressed) {
      this.props.onDatePress?.(pressed);
    }
  };

  private get monthTitle() {
    return `${texts.date[MONTHS[this.props.month] ?? 'january']} ${this.props.year}`;
  }

  renderMonthTitle() {
    return (
      <Title center color={Palette.Utility.Grey.color(900)} style={styles.monthTitle}>
        {this.monthTitle}
      </Title>
    );
  }

  override render() {
    return (
      <View style={styles.card}>
        <Spacer horizontal={Size.Padding.Base} top={Size.Padding.Big}>
          {this.renderMonthTitle()}
          <MonthGrid>
            {this.weeks.map((week) => (
              <Row key={week.id} center>
                {week.days.map((cell, position) => (
                  <Day
                    key={cell.date}
                    day={cell.day}
                    dayStatus={this.dayStatusHandler(week, position)}
                    month={this.monthTitle}
                    renderBlank={!cell.activeMonth}
                    selectedColour={this.props.selectedColour}
                    onPress={this.onDayPress}
                  />
                ))}
              </Row>
            ))}
          </MonthGrid>
        </Spacer>
      </View>
    );
  }
}
