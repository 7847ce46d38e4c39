import { Platform, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { keepContentHeight } from '../../design/animation/animatable';
import { Component, type TestIDProps } from '../../design/base/Component';
import { FieldLabel } from '../../design/FieldLabel';
import type { Form, Validator } from '../../design/form/Form';
import { fieldName } from '../../design/form/fieldName';
import { Icon } from '../../design/Icon';
import { Spacer } from '../../design/Spacer';
import { Font, Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { noop } from '../../design/utilities';
import { Picker } from '../../platform/picker';
import { IOSSelect } from './IOSSelect';

type Value = string | null;

export type InputSelectProps = {
  id: string;
  /** The initial value, which is also set in the form. A later change is shown, but not set there. */
  value?: Value;
  options?: readonly { value?: Value; label: string }[];
  form?: Form<unknown>;
  validator?: Validator<Value>;
  /** Validates each choice and lets the field show its error. */
  validateOnChange?: boolean;
  /** Called after a choice has been set in the form. */
  onStateChange?: () => void;
  label?: string;
  /** Replaces the label while the field is invalid. */
  errorLabel?: string;
  /** Title of the choices on Android. */
  androidPrompt?: string;
  /** Two small fields fill a line. */
  small?: boolean;
  large?: boolean;
  noIconIOS?: boolean;
  noBottomPadding?: boolean;
  noFlex?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Style of the chosen option's label, on iOS. */
  labelStyle?: StyleProp<TextStyle>;
  testIdPrefix?: string;
};

type State = { value?: Value; isValid: boolean };

/** A field to choose one of several options, whose value is set in a form. */
export class InputSelect extends Component<InputSelectProps, State> {
  static componentName = 'InputSelect';

  constructor(props: InputSelectProps) {
    super(props);
    const { id, value, form, validator, validateOnChange } = props;
    this.state = { value, isValid: true };
    form?.register(id, null, validator, validateOnChange);
    if (value) {
      form?.setValue(id, value);
    }
  }

  override componentDidUpdate(previous: InputSelectProps & TestIDProps) {
    const { value } = this.props;
    if (value !== previous.value) {
      this.setState({ value });
    }
  }

  private setElement = (element: unknown) => this.props.form?.setElement(this.props.id, element);

  private onSelect = (position: number) => {
    const { id, options = [], form, validateOnChange, onStateChange = noop } = this.props;
    const value = options[position]?.value;
    form?.setValue(id, value);
    this.setState({ value });
    if (form && validateOnChange) {
      this.setState({ isValid: form.elementValid(id) !== false });
    }
    onStateChange();
  };

  override render() {
    const { label, errorLabel, noBottomPadding, noFlex } = this.props;
    return (
      <Spacer
        bottom={noBottomPadding ? undefined : Size.Padding.Tiny}
        flex={!noFlex}
        style={keepContentHeight}
        testID={this.testID()}
      >
        <FieldLabel
          label={this.state.isValid || errorLabel ? label : undefined}
          error={this.error}
          testID={`${this.inputID}.label`}
        />
        {AppConfig.isIOS ? this.renderOnIOS() : this.renderOnAndroid()}
      </Spacer>
    );
  }

  private get inputID() {
    return `${this.props.testIdPrefix ?? ''}select_input.${this.props.id}`;
  }

  private get error() {
    return !this.state.isValid && this.props.errorLabel;
  }

  private get shared() {
    const { label, androidPrompt, options = [] } = this.props;
    return {
      ref: this.setElement,
      labels: options.map((option) => option.label),
      // An option without a value means that nothing is chosen.
      selected: options.findIndex(({ value }) => (value || null) === (this.state.value || null)),
      onSelect: this.onSelect,
      testID: this.inputID,
      label: fieldName(label || androidPrompt, this.error),
    };
  }

  private get fieldStyle() {
    const { small, large } = this.props;
    return [
      !this.state.isValid && styles.selectInputError,
      small && styles.selectInputSmall,
      large && styles.selectInputLarge,
    ];
  }

  private renderOnIOS() {
    const { id, noIconIOS, style, labelStyle = styles.selectInputLabelStyle } = this.props;
    return (
      <View style={[styles.iOSInputContainer, style]}>
        {!noIconIOS && (
          <View style={styles.icon} testID={`input_select:${id}.icon`}>
            <Icon name="chevronDown" color={Palette.Utility.Grey.color(900)} />
          </View>
        )}
        <IOSSelect
          {...this.shared}
          style={[styles.selectInputIOS, !noIconIOS && styles.besideIcon, this.fieldStyle]}
          labelStyle={labelStyle}
        />
      </View>
    );
  }

  private renderOnAndroid() {
    const { androidPrompt, style } = this.props;
    const { label, ...shared } = this.shared;
    // If a field has a label, TalkBack reads nothing else of it. Browsers say the choice themselves.
    const choice = Platform.OS === 'android' && shared.labels[shared.selected];
    return (
      <View style={[styles.androidInputContainer, this.fieldStyle, style]}>
        <Picker
          {...shared}
          accessibilityLabel={fieldName(label, choice)}
          prompt={androidPrompt}
          style={styles.selectInputAndroid}
        />
      </View>
    );
  }
}

const { Grey, White, Error: ErrorColor } = Palette.Utility;
const { width: windowWidth } = AppConfig.window;
const HEIGHT = Size.ButtonHeight.Small;
const INPUT_WIDTH_SMALL = (windowWidth - (Size.Padding.Base + Size.Padding.Small + Size.Padding.Base)) / 2;
const ANDROID_SELECT_PADDING = 1.5 * Size.Padding.Tiny;

const frame: ViewStyle = {
  flexDirection: 'row',
  height: HEIGHT,
  borderWidth: StyleSheet.hairlineWidth,
  borderColor: Grey.color(900),
  backgroundColor: White.color(),
};

const styles = StyleSheet.create({
  androidInputContainer: { ...frame, paddingLeft: ANDROID_SELECT_PADDING },
  selectInputAndroid: {
    flex: 1,
    minWidth: 0,
    height: HEIGHT,
    // Browsers would add a second frame, and use their own font.
    borderWidth: 0,
    backgroundColor: uiConstants.TRANSPARENT,
    color: Grey.color(900),
    fontSize: Font.Body.size(),
    ...{ textOverflow: 'ellipsis' },
    ...Font.GetPlatformFontFamilyAndWeight(),
  },
  iOSInputContainer: frame,
  selectInputIOS: {
    // The whole field takes the press, its chevron too.
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 0,
    paddingHorizontal: Size.Padding.Small,
    paddingVertical: Size.Padding.Tiny,
    backgroundColor: uiConstants.TRANSPARENT,
  },
  besideIcon: { paddingRight: Size.Padding.Tiny + Size.Icon.Base },
  selectInputLabelStyle: { color: Grey.color(900), lineHeight: HEIGHT - 2 * Size.Padding.Tiny },
  selectInputSmall: { width: INPUT_WIDTH_SMALL },
  selectInputLarge: { width: windowWidth - 2 * Size.Padding.Base },
  selectInputError: { borderColor: ErrorColor.color() },
  icon: {
    position: 'absolute',
    right: Size.Padding.Tiny,
    top: HEIGHT / 2 - Size.Icon.Base / 2,
  },
});
