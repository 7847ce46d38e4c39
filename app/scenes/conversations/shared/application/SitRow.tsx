import { Palette } from '../../../../design/tokens';
import { withDates } from '../../../../model/dates';
import type { DateRange } from '../../../../model/records/common';
import { texts } from '../../../../texts/texts';
import { DateRangeListItem } from '../../../../widgets/DateRangeListItem';

type Props = DateRange & { isGreyed?: boolean; onOpen?: () => void };

const GREY = Palette.Utility.Grey.color();
const GREYED = { color: GREY, textStyle: { color: GREY } };

/** Shows the dates of a sit, without buttons to decide about them. With `onOpen`, a chevron opens the sit. */
export function SitRow({ startDate, endDate, isGreyed, onOpen }: Props) {
  return (
    <DateRangeListItem
      startDate={startDate}
      endDate={endDate}
      dateRangeProps={isGreyed ? GREYED : undefined}
      buttonIcon={onOpen && 'chevron-right'}
      iconButtonStyle={{ testLabel: withDates(texts.label.viewSit, { startDate, endDate }) }}
      onButtonPress={onOpen}
    />
  );
}
