import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import Body from './Body';
import { Component } from './Component';
import {
  activeColorProps,
  type BackgroundColorProps,
  type BorderColorProps,
  type TextColorProps,
  textStylePropToColor,
} from './colorProps';
import Filler from './Filler';
import type { Form, Validator } from './form/Form';
import IconButton from './IconButton';
import { keyPress } from './keyPress';
import Row from './Row';
import Spacer, { type SpacerProps } from './Spacer';
import { Size } from './tokens';
import { uiConstants } from './uiConstants';
import { noop } from './utilities';

export type CheckboxProps = BackgroundColorProps &
  TextColorProps &
  BorderColorProps & {
    id: string;
    form: Form<unknown>;
    /** The initial state. The form learns of it with the first toggle. */
    checked?: boolean;
    validator?: Validator<boolean>;
    validateOnChange?: boolean;
    onStateChange?: () => void;
    text?: string;
    /** Stands in for the label. */
    view?: ReactNode;
    /** Laid over what the label's box is given. */
    viewProps?: SpacerProps | null;
    /** The box before the label instead of at the far end. */
    left?: boolean;
    /** Only the box responds to touch, for labels that hold links. */
    noActionLabel?: boolean;
    style?: StyleProp<ViewStyle>;
    checkboxStyle?: StyleProp<ViewStyle>;
    testIdPrefix?: string;
  };

/** A check box that writes into a form. */
export default class Checkbox extends Component<CheckboxProps, { checked: boolean }> {
  static componentName = 'Checkbox';

  constructor(props: CheckboxProps) {
    super(props);
    this.state = { checked: Boolean(props.checked) };
    props.form.register(props.id, null, props.validator, props.validateOnChange);
  }

  onCheckboxChange = () => {
    const { id, form, onStateChange = noop } = this.props;
    const checked = !this.state.checked;
    this.setState({ checked });
    form.setValue(id, checked);
    onStateChange();
  };

  override render() {
    const { style, left, noActionLabel } = this.props;
    const box = noActionLabel ? this.renderTouchArea(this.renderBox()) : this.renderBox();
    const row = (
      <Row middle>
        {left && box}
        {this.renderLabel()}
        {!left && <Filler />}
        {!left && box}
      </Row>
    );
    return (
      <View style={style} testID={this.testID()}>
        {noActionLabel ? row : this.renderTouchArea(row)}
      </View>
    );
  }

  private renderTouchArea(content: ReactNode) {
    const { id, text, testIdPrefix = '' } = this.props;
    return (
      <TouchableOpacity
        accessibilityRole="checkbox"
        aria-checked={this.state.checked}
        aria-label={text}
        activeOpacity={uiConstants.OPACITY}
        onPress={this.onCheckboxChange}
        {...keyPress(' ', this.onCheckboxChange)}
        testID={`${testIdPrefix}checkbox.${id}`}
      >
        {content}
      </TouchableOpacity>
    );
  }

  private renderLabel() {
    const { props } = this;
    if (props.view) {
      return props.view;
    }
    const gap = props.left ? { left: Size.Padding.Small } : { right: Size.Padding.Small };
    return (
      <Spacer {...gap} {...props.viewProps}>
        <Body color={textStylePropToColor(props) ?? undefined}>{props.text}</Body>
      </Spacer>
    );
  }

  private renderBox() {
    const { checked } = this.state;
    return (
      <IconButton
        {...activeColorProps(this.props)}
        secondary={!checked}
        size={Size.ButtonHeight.Base / 2}
        icon={checked ? 'check' : undefined}
        iconSize={Size.Icon.Base - 4}
        style={[this.props.checkboxStyle, styles.box]}
      />
    );
  }
}

export const styles = StyleSheet.create({
  /** For rows that line up with a check box. */
  container: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
    height: Size.ButtonHeight.Base,
  },
  box: { borderRadius: 2 },
});
