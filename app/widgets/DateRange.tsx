import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { Body } from '../design/Body';
import { Component } from '../design/base/Component';
import { labelledGroupProps } from '../design/base/labelledGroupProps';
import { Spacer } from '../design/Spacer';
import { Palette, Size } from '../design/tokens';
import { DateBlock } from './Date';
import { DATE_WITH_LABEL_HEIGHT } from './Date/DateBlock';
import { formatDay } from './Date/formatDay';

export type DateRangeProps = {
  /** "YYYY-MM-DD". */
  from?: string;
  to?: string;
  /** Two blocks joined by a bar. `split` and the props after it have no effect on them. */
  big?: boolean;
  /** The weekday above each block. */
  dayNames?: boolean;
  /** For the blocks only. */
  textStyle?: StyleProp<TextStyle>;
  /** Colour of the text, or of the bar. */
  color?: string;
  /** Puts the first date, the joiner and the last date on separate lines. */
  split?: boolean;
  small?: boolean;
  xSmall?: boolean;
  center?: boolean;
  boldDayAndMonth?: boolean;
  /** Shows the first year also where both are the same. */
  forceYear?: boolean;
  /** Added after the last date, if the dates are on a single line. */
  appendedText?: string;
};

const JOINER = ' - ';
const DATE_RANGE_HEIGHT = 40;
const ANDROID_TOP = 20;
const IOS_TOP = 22;
const BIG_DATE_SPACER_WIDTH = 10;
const BIG_DATE_SPACER_HEIGHT = 2;

/** The first and the last date of a period, such as "05 Mar - 12 Mar 2024". */
export class DateRange extends Component<DateRangeProps> {
  static componentName = 'DateRange';

  private get color() {
    return this.props.color ?? Palette.Utility.Grey.color(900);
  }

  override render() {
    const { big, split } = this.props;
    return big ? this.renderBlocks() : split ? this.renderLines() : this.renderLine();
  }

  private renderBlocks() {
    const { from, to, dayNames = true, textStyle } = this.props;
    return (
      <View
        {...this.labelProps(dayNames ? 'EEEE dd MMM yyyy' : 'dd MMM yyyy')}
        style={dayNames ? styles.blocksWithDayNames : styles.blocks}
        testID={this.testID()}
      >
        <DateBlock date={from} dayNames={dayNames} textStyle={textStyle} />
        {from && to ? (
          <Spacer top={dayNames ? Size.Padding.Small : 0}>
            <Spacer horizontal={Size.Padding.Tiny} height={DATE_RANGE_HEIGHT}>
              <View style={[styles.bar, { backgroundColor: this.color }]} />
            </Spacer>
          </Spacer>
        ) : null}
        <DateBlock date={to} dayNames={dayNames} textStyle={textStyle} />
      </View>
    );
  }

  /** A single label for screen readers, which would otherwise read the parts of each date separately. */
  private labelProps(pattern: string) {
    const { from, to } = this.props;
    const days = [formatDay(from, pattern), formatDay(to, pattern)].filter(Boolean);
    return days.length > 0 && labelledGroupProps(days.join(JOINER));
  }

  private get textProps() {
    const { small, xSmall, center } = this.props;
    return { small, xSmall, center, color: this.color };
  }

  private renderLines() {
    const { from, to } = this.props;
    return (
      <View {...this.labelProps('dd MMM yyyy')} testID={this.testID()}>
        {this.renderDate(from, true)}
        <Body {...this.textProps}>{JOINER}</Body>
        {this.renderDate(to, true)}
      </View>
    );
  }

  private renderLine() {
    const { from, to, forceYear, appendedText } = this.props;
    const years = [formatDay(from, 'yyyy'), formatDay(to, 'yyyy')];
    return (
      <Body {...this.textProps} testID={this.testID()}>
        {this.renderDate(from, forceYear || years[0] !== years[1])}
        {years.every(Boolean) && JOINER}
        {this.renderDate(to, true)}
        {appendedText}
      </Body>
    );
  }

  private renderDate(day: string | undefined, withYear: boolean) {
    const { textProps } = this;
    return (
      <Body {...textProps}>
        <Body {...textProps} bold={this.props.boldDayAndMonth}>
          {formatDay(day, 'dd MMM')}
        </Body>
        {withYear && <Body {...textProps}>{` ${formatDay(day, 'yyyy')}`}</Body>}
      </Body>
    );
  }
}

export const styles = StyleSheet.create({
  blocks: { flexDirection: 'row', height: DATE_RANGE_HEIGHT },
  blocksWithDayNames: { flexDirection: 'row', height: DATE_WITH_LABEL_HEIGHT },
  bar: {
    width: BIG_DATE_SPACER_WIDTH,
    height: BIG_DATE_SPACER_HEIGHT,
    marginTop: AppConfig.isAndroid ? ANDROID_TOP : IOS_TOP,
  },
});
