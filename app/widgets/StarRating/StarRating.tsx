import {
  type AccessibilityActionEvent,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Component } from '../../design/base/Component';
import { labelledGroupProps } from '../../design/base/labelledGroupProps';
import { Icon, type IconName } from '../../design/Icon';
import { Palette } from '../../design/tokens';
import { texts } from '../../texts/texts';

export type StarRatingProps = {
  rating?: number | null;
  maxStars?: number;
  /** Unless it is positive, the icons have their default size. */
  starSize?: number;
  interItemSpacing?: number;
  selectIcon?: IconName;
  unSelectIcon?: IconName;
  selectIconColor?: string;
  unSelectIconColor?: string;
  /** Lets the member set the rating by touching the row or dragging along it. */
  interactive?: boolean;
  /** Called with every rating that a touch sets, even an unchanged one. */
  valueChanged?: (rating: number) => void;
  /** The name of the rating for screen readers. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

type State = {
  /** The `rating` prop that was last copied into the state. */
  initialRating: number;
  rating: number;
  firstIcon: { x: number; width: number };
};

/** A row of icons, such as stars, of which the first ones are selected. */
export class StarRating extends Component<StarRatingProps, State> {
  static componentName = 'StarRating';

  override state: State = {
    initialRating: this.props.rating ?? 0,
    rating: Math.round(this.props.rating ?? 0) || 0,
    firstIcon: { x: 0, width: 0 },
  };

  static getDerivedStateFromProps(
    { rating }: StarRatingProps,
    { initialRating }: State,
  ): Partial<State> | null {
    const given = rating ?? 0;
    // A score that couldn't be computed is NaN. So is the difference then, which is falsy, and the state stays as it is.
    return given - initialRating ? { initialRating: given, rating: Math.round(given) } : null;
  }

  /** The left edge of the row on the screen, measured when the current touch began. */
  private left = 0;

  private onFirstIconLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { x, width } = nativeEvent.layout;
    this.setState({ firstIcon: { x, width } });
  };

  private rate(rating: number) {
    const { maxStars = 5, valueChanged } = this.props;
    // In a browser a touch at the very edge of the page has no coordinates, which makes `rating` NaN.
    const limited = Math.min(Math.max(rating || 0, 0), maxStars);
    this.setState({ rating: limited });
    valueChanged?.(limited);
  }

  /** Reads `locationX` only when a touch begins. Later in a drag, Android measures it from the element under the finger. */
  private onTouchStart = (event: GestureResponderEvent) => {
    this.left = event.nativeEvent.pageX - event.nativeEvent.locationX;
    this.onTouch(event);
  };

  private onTouch = ({ nativeEvent }: GestureResponderEvent) => {
    const { starSize = -1, interItemSpacing = 0 } = this.props;
    const { x, width } = this.state.firstIcon;
    const step = (starSize > 0 ? starSize : width) + interItemSpacing;
    this.rate(Math.ceil((nativeEvent.pageX - this.left - x) / step));
  };

  private onAccessibilityAction = ({ nativeEvent }: AccessibilityActionEvent) =>
    this.rate(this.state.rating + (nativeEvent.actionName === 'increment' ? 1 : -1));

  /** Browsers only. */
  private onKeyDown = (event: { key: string; preventDefault(): void }) => {
    const step = KEYS.get(event.key);
    if (step) {
      // Otherwise the arrow keys would also scroll the page.
      event.preventDefault();
      this.rate(this.state.rating + step);
    }
  };

  override render() {
    const { maxStars = 5, interactive, label = texts.label.rating, style } = this.props;
    const value = `${this.state.rating} / ${maxStars}`;
    const box = {
      style: [styles.container, style, interactive && styles.interactive],
      testID: this.testID(),
    };
    const icons = Array.from({ length: maxStars }, (_, position) => this.renderIcon(position));
    if (!interactive) {
      return (
        // The label includes the value, because a button around the rating would read out the label only.
        <View {...labelledGroupProps(`${label}, ${value}`)} {...box}>
          {icons}
        </View>
      );
    }
    return (
      <View
        {...box}
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={maxStars}
        aria-valuenow={this.state.rating}
        aria-valuetext={value}
        {...{ onKeyDown: this.onKeyDown }}
        accessibilityActions={ACTIONS}
        accessibilityRole="adjustable"
        accessible
        focusable
        onAccessibilityAction={this.onAccessibilityAction}
        onMoveShouldSetResponder={always}
        onResponderGrant={this.onTouchStart}
        onResponderMove={this.onTouch}
        onResponderTerminationRequest={never}
        onStartShouldSetResponder={always}
      >
        {icons}
      </View>
    );
  }

  private renderIcon(position: number) {
    const {
      maxStars = 5,
      starSize = -1,
      interItemSpacing = 0,
      selectIcon = 'review',
      unSelectIcon = 'review-outline',
      selectIconColor = Palette.Quaternary.color(),
      unSelectIconColor = Palette.Quaternary.color(),
    } = this.props;
    const isSelected = position < this.state.rating;
    return (
      <View
        key={`star-rating${position}`}
        onLayout={position === 0 ? this.onFirstIconLayout : undefined}
        style={position < maxStars - 1 && { marginRight: interItemSpacing }}
      >
        <Icon
          name={isSelected ? selectIcon : unSelectIcon}
          color={isSelected ? selectIconColor : unSelectIconColor}
          size={starSize > 0 ? starSize : undefined}
        />
      </View>
    );
  }
}

const always = () => true;
const never = () => false;

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];
const KEYS = new Map([
  ['ArrowRight', 1],
  ['ArrowUp', 1],
  ['ArrowLeft', -1],
  ['ArrowDown', -1],
]);

export const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  /** The icons take no touches, so that a touch is measured from the row's own edge. */
  interactive: {
    pointerEvents: 'box-only',
    // Browsers would treat a drag along the row as a swipe of the page.
    ...{ touchAction: 'pan-y' },
  },
});
