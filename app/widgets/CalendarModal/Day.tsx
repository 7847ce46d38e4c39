import { PureComponent } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { Body } from '../../design/Body';
import { transparentize } from '../../design/theme/colors';
import { Palette } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { texts } from '../../texts/texts';
import { DAY_STATUS } from './dayStatus';
import { styles } from './styles';

type DayProps = {
  day: number;
  /** The month and year that screen readers add to the number. */
  month?: string;
  /** Flags of `DAY_STATUS`. */
  dayStatus?: number;
  /** Leaves the cell empty. */
  renderBlank?: boolean;
  selectedColour?: string;
  onPress?: (day: number) => void;
};

const { DIMMED, DISABLED, ACTIVE, INACTIVE, TODAY, SELECTED } = DAY_STATUS;
const { PREV_ACTIVE, NEXT_ACTIVE, PREV_SELECTED, NEXT_SELECTED } = DAY_STATUS;
const { Grey } = Palette.Utility;

export class Day extends PureComponent<DayProps> {
  private has(...flags: number[]) {
    const { dayStatus = DAY_STATUS.NORMAL } = this.props;
    return flags.some((flag) => dayStatus & flag);
  }

  private onPress = () => this.props.onPress?.(this.props.day);

  override render() {
    const { day, month, renderBlank, selectedColour = Palette.Primary.color() } = this.props;
    if (renderBlank) {
      return <View style={styles.day} />;
    }
    const isInMonth = !this.has(DIMMED);
    const isPale = this.has(DIMMED, DISABLED);
    const isDisabled = this.has(DIMMED, DISABLED, INACTIVE, ACTIVE);
    const name = [
      month ? `${day} ${month}` : day,
      this.has(ACTIVE) && texts.date.available,
      this.has(INACTIVE) && texts.date.unavailable,
      this.has(TODAY) && texts.date.today,
    ];
    const Cell = isDisabled ? View : TouchableOpacity;
    return (
      <Cell
        accessible
        accessibilityRole="button"
        aria-disabled={isDisabled}
        aria-label={name.filter(Boolean).join(', ')}
        // Phones support the state "selected" for a button, browsers only "pressed". Each ignores the other.
        accessibilityState={{ selected: this.has(SELECTED) }}
        aria-pressed={this.has(SELECTED)}
        onPress={isDisabled ? undefined : this.onPress}
        style={[
          styles.day,
          isInMonth && [
            this.has(SELECTED) && {
              backgroundColor: transparentize(selectedColour, uiConstants.OPACITY_MORE),
            },
            this.has(ACTIVE) && styles.active,
            this.has(PREV_SELECTED, PREV_ACTIVE) && styles.joinsPrevious,
            this.has(NEXT_SELECTED, NEXT_ACTIVE) && styles.joinsNext,
          ],
        ]}
      >
        <Body color={Grey.color(isPale ? 200 : this.has(INACTIVE) ? 500 : 900)} style={styles.number}>
          {day}
        </Body>
        {this.has(INACTIVE) && (
          <View style={[styles.stroke, { backgroundColor: Grey.color(isPale ? 200 : 500) }]} />
        )}
        {this.has(TODAY) && isInMonth && <View style={styles.today} />}
      </Cell>
    );
  }
}
