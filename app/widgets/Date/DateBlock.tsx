import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Component } from '../../design/base/Component';
import { Title } from '../../design/Title';
import { Palette, Size } from '../../design/tokens';
import { Label } from '../Label';
import { formatDay } from './formatDay';

export type DateBlockProps = {
  /** "YYYY-MM-DD". Without it, only the labels are shown. */
  date?: string;
  /** The weekday above the number. */
  dayNames?: boolean;
  /** These replace the day, the month and the year, so that the block can also show a count. */
  bigLabel?: string | number;
  topLabel?: string;
  bottomLabel?: string;
  /** Leaves out month and year. */
  noLabels?: boolean;
  /** Month and year are to the left of the number. */
  dateOnLeft?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** Style of the number only. */
  bigLabelStyle?: StyleProp<TextStyle>;
  /** Has no effect: the number is as wide as its digits. */
  bigLabelWidth?: number;
};

const DATE_HEIGHT = 40;
export const DATE_WITH_LABEL_HEIGHT = 56;
const MONTH_MARGIN_TOP = 5;

/** A date as a big block: day number, month and year. */
export class DateBlock extends Component<DateBlockProps> {
  static componentName = 'Date';

  override render() {
    const { date, dayNames = true, bigLabel, noLabels, dateOnLeft, textStyle } = this.props;
    const labels = !noLabels && this.renderLabels(date);
    return (
      <View style={dayNames ? styles.withDayName : styles.container} testID={this.testID()}>
        {dayNames && <Label color={Palette.Utility.Grey.color(700)}>{formatDay(date, 'EEEE')}</Label>}
        <View style={styles.row}>
          {dateOnLeft && labels}
          <Title
            large
            darkGrey
            style={[
              textStyle,
              this.props.bigLabelStyle,
              dateOnLeft ? styles.numberAfter : styles.numberBefore,
            ]}
          >
            {String(bigLabel ?? '') || formatDay(date, 'dd')}
          </Title>
          {!dateOnLeft && labels}
        </View>
      </View>
    );
  }

  private renderLabels(date: string | undefined) {
    const { topLabel, bottomLabel, dateOnLeft, textStyle } = this.props;
    const shared = { color: Palette.Utility.Grey.color(900), align: dateOnLeft ? 'right' : 'left' } as const;
    return (
      <View>
        <Label bold {...shared} style={[styles.month, textStyle]}>
          {topLabel || formatDay(date, 'MMM').toUpperCase()}
        </Label>
        <Label {...shared} style={textStyle}>
          {bottomLabel || formatDay(date, 'yyyy')}
        </Label>
      </View>
    );
  }
}

export const styles = StyleSheet.create({
  container: { height: DATE_HEIGHT },
  withDayName: { height: DATE_WITH_LABEL_HEIGHT },
  row: { flexDirection: 'row', height: DATE_HEIGHT },
  numberBefore: { marginRight: Size.Padding.Tiny / 2 },
  numberAfter: { marginLeft: Size.Padding.Tiny },
  month: { marginTop: MONTH_MARGIN_TOP },
});
