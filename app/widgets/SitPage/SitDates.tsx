/*
 * Lays out a sit's date range and, if the caller passes one, a countdown beside it. The sit itself
 * decides the colour of the range, while the countdown comes ready-made from the caller and is
 * grouped under one spoken label.
 */
import { StyleSheet, View } from 'react-native';
import { labelledGroupProps } from '../../design/base/labelledGroupProps';
import { Palette, Size } from '../../design/tokens';
import { isPastAssignment } from '../../model/assignments';
import type { Assignment } from '../../model/records/assignments';
import { texts } from '../../texts/texts';
import { DateBlock } from '../Date';
import { DateRange } from '../DateRange';

type Props = {
  sit: Partial<Assignment>;
  /** Shown at the right, as in "DAYS LEFT 6". */
  countdown?: { days: number; label: string } | null;
};

/** The dates on a sit's page, grey once it is over. */
export function SitDates({ sit, countdown }: Props) {
  const color = Palette.Utility.Grey.color(isPastAssignment(sit) ? 500 : 900);
  // Used in the spoken label: with the label "left", 1 gives the singular form, as in "1 day
  // left", while 0 or 6 gives the plural.
  const unit = countdown?.days === 1 ? texts.date.day : texts.date.days;
  return (
    <View style={styles.row}>
      <DateRange big color={color} from={sit.startDate} to={sit.endDate} textStyle={{ color }} />
      {countdown && (
        <View {...labelledGroupProps(`${countdown.days} ${unit} ${countdown.label}`)}>
          <DateBlock
            dateOnLeft
            bigLabel={countdown.days}
            bottomLabel={countdown.label.toUpperCase()}
            dayNames={false}
            textStyle={styles.countdown}
            topLabel={texts.date.days.toUpperCase()}
          />
        </View>
      )}
    </View>
  );
}

/**
 * `rowGap` shows only once the countdown has wrapped. On a shared line, `flex-end` aligns the
 * lower edges of the range and the countdown.
 */
const styles = StyleSheet.create({
  // On a narrow phone the countdown takes a line of its own.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'flex-end',
    rowGap: Size.Padding.Small,
    padding: Size.Padding.Base,
  },
  countdown: { color: Palette.Primary.color() },
});
