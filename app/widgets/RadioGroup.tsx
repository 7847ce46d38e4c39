import type { ReactNode } from 'react';
import { type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Body, type BodyProps } from '../design/Body';
import { Border } from '../design/Border';
import { Component } from '../design/base/Component';
import type { DirectionProps } from '../design/base/directions';
import { emptyContainerStyles } from '../design/base/emptyContainerStyles';
import { keyPressProps } from '../design/base/keyPressProps';
import { IconButton } from '../design/IconButton';
import { Row } from '../design/Row';
import { Spacer, type SpacerProps } from '../design/Spacer';
import {
  activeColorProps,
  type BorderColorProps,
  type ColorProps,
  textStylePropToColor,
} from '../design/theme/colorProps';
import { Size } from '../design/tokens';
import { uiConstants } from '../design/uiConstants';
import { noop } from '../design/utilities';

/** An option with a caption, or with an element in place of it. */
export type Choice<Id extends string = string> = { id: Id; text?: string; view?: ReactNode };

/** The colour flags apply to the marks and, in their text form, to the captions. */
export type RadioGroupProps<Id extends string> = ColorProps & {
  items?: readonly Choice<Id>[];
  selected?: Id | null;
  /** Called for every press, even on the item that is already chosen. */
  onStateChange?: (id: Id) => void;
  /** Puts the mark before the caption instead of at the far end. */
  left?: boolean;
  /** Border colour flags for the mark of the chosen item and for those of the others. */
  selectedBorderColor?: keyof BorderColorProps;
  unSelectedBorderColor?: keyof BorderColorProps;
  rowProps?: DirectionProps;
  bodyProps?: BodyProps;
  /** Props of the box around each caption. */
  viewProps?: SpacerProps;
  checkboxStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** A line under the last item. */
  border?: boolean;
};

/** A list of which the member can choose one item. The parent stores the chosen id and passes it as `selected`. */
export class RadioGroup<Id extends string = string> extends Component<RadioGroupProps<Id>> {
  static componentName = 'RadioGroup';

  override render() {
    const { items = [], style, border } = this.props;
    return (
      <View accessibilityRole="radiogroup" style={style} testID={this.testID()}>
        {items.map((item) => this.renderItem(item))}
        {border && <Border lightestGrey />}
      </View>
    );
  }

  private renderItem(item: Choice<Id>) {
    const { selected, onStateChange = noop, left, rowProps } = this.props;
    const isSelected = item.id === selected;
    const choose = () => onStateChange(item.id);
    return (
      <TouchableOpacity
        key={item.id}
        accessibilityRole="radio"
        aria-checked={isSelected}
        aria-label={item.text}
        activeOpacity={uiConstants.OPACITY}
        onPress={choose}
        {...keyPressProps(' ', choose)}
        style={emptyContainerStyles.container}
        testID={this.testID(isSelected ? 'SelectedRadioItem' : 'UnselectedRadioItem', 'Touchable')}
      >
        <Row {...rowProps}>
          {left && this.renderMark(isSelected)}
          {this.renderCaption(item)}
          {!left && this.renderMark(isSelected)}
        </Row>
      </TouchableOpacity>
    );
  }

  private renderCaption({ view, text }: Choice<Id>) {
    const { props } = this;
    if (view) {
      return view;
    }
    const gap = props.left ? { left: Size.Padding.Small } : { right: Size.Padding.Small };
    return (
      <Spacer {...gap} {...props.viewProps} flex={Boolean(text) || props.viewProps?.flex}>
        {text ? (
          <Body {...props.bodyProps} color={textStylePropToColor(props) ?? undefined} flex>
            {text}
          </Body>
        ) : null}
      </Spacer>
    );
  }

  private renderMark(isSelected: boolean) {
    const { props } = this;
    const border = isSelected ? props.selectedBorderColor : props.unSelectedBorderColor;
    return (
      <IconButton
        {...activeColorProps(props)}
        {...(border && { [border]: true })}
        secondary
        size={Size.ButtonHeight.Base / 2}
        icon={isSelected ? 'radio' : undefined}
        iconSize={Size.Icon.Base - 4}
        style={props.checkboxStyle}
      />
    );
  }
}
