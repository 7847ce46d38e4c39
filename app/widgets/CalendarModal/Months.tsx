import { useMemo } from 'react';
import { View } from 'react-native';
import { Size } from '../../design/tokens';
import { useDay } from '../../hooks/useDay';
import { toISODate } from '../../model/dates';
import { FlatListWithHeaderView } from '../FlatListWithHeaderView';
import { CalendarCard, type CalendarCardProps } from './CalendarCard';
import type { CalendarSelection } from './selection';
import { styles } from './styles';

export type Month = Pick<CalendarCardProps, 'year' | 'month'>;

type Props = Omit<CalendarCardProps, keyof Month | 'today' | 'selected'> & {
  months: Month[];
  selection?: CalendarSelection | null;
};

/** Passes the selection only to the months that it overlaps, so that selecting a day re-renders no others. */
export function Months({ months, selection, ...card }: Props) {
  const today = toISODate(useDay());
  const { startDate, endDate } = selection ?? {};
  // A selection that has only one of its dates covers that single day.
  const [first, last] = [startDate || endDate, endDate || startDate].map((day) => day && toISODate(day));
  const selected = useMemo(() => (first && last ? { startDate: first, endDate: last } : null), [first, last]);
  const hasSelection = ({ year, month }: Month) =>
    selected &&
    selected.startDate <= toISODate(new Date(year, month + 1, 0)) &&
    toISODate(new Date(year, month, 1)) <= selected.endDate;

  return (
    <FlatListWithHeaderView
      data={months}
      // The same with and without a footer. Otherwise the list might move when the footer appears.
      footerSize={Size.ButtonHeight.Base + 3 * Size.Padding.Base + Size.SafeArea.Bottom}
      headerMaxSize={0}
      keyExtractor={(_, index) => `CalendarCard-${index}`}
      renderItem={({ item }) => (
        <View style={styles.month}>
          <CalendarCard {...card} {...item} selected={hasSelection(item) ? selected : null} today={today} />
        </View>
      )}
    />
  );
}
