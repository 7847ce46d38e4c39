import { Platform, StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { keepContentHeight } from './animation/animatable';
import { Component } from './base/Component';
import { FieldLabel } from './FieldLabel';
import type { Form, Validator } from './form/Form';
import { fieldName } from './form/fieldName';
import { Spacer } from './Spacer';
import { Font, Palette, Size } from './tokens';
import { uiConstants } from './uiConstants';
import { noop } from './utilities';

export type InputTextProps = Pick<
  TextInputProps,
  | 'aria-label'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoFocus'
  | 'enterKeyHint'
  | 'keyboardType'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'secureTextEntry'
  | 'submitBehavior'
  | 'underlineColorAndroid'
> & {
  id: string;
  form: Form<unknown>;
  /** The initial value. Later changes of this prop are ignored. */
  value?: string;
  label?: string;
  /** Shown in place of the label while the field is invalid. */
  errorLabel?: string;
  validator?: Validator<string>;
  /** Validates at every keystroke. Without it the field never shows its error. */
  validateOnChange?: boolean;
  /** Formats the text on the screen after each edit. The form's text lacks the formatting of the latest edit. */
  formatter?: (text: string) => string;
  onStateChange?: () => void;
  onSubmitEditing?: () => void;
  flex?: boolean;
};

type State = { value?: string; focused: boolean; isValid: boolean };

let fields = 0;

/** A labelled text field that writes into a form. */
export class InputText extends Component<InputTextProps, State> {
  static componentName = 'InputText';

  private input: TextInput | null = null;
  private readonly labelID = `field-label-${fields++}`;

  constructor(props: InputTextProps) {
    super(props);
    this.state = this.initialState();
    const { id, form, value, validator, validateOnChange } = props;
    form.register(id, null, validator, validateOnChange);
    if (value) {
      form.setValue(id, value);
    }
  }

  private initialState(): State {
    return { value: this.props.value, focused: false, isValid: true };
  }

  /** Restores the initial value, such as after the form was sent. */
  reset() {
    const { id, form, value, onStateChange = noop } = this.props;
    this.input?.clear();
    this.setState(this.initialState());
    form.setValue(id, value ?? '');
    onStateChange();
  }

  private setInput = (input: TextInput | null) => {
    this.input = input;
    this.props.form.setElement(this.props.id, input);
  };

  private onChangeText = (text: string) => {
    const { id, form, formatter, onStateChange = noop } = this.props;
    form.setValue(id, text);
    this.setState({ value: formatter ? formatter(text) : text });
    onStateChange();
    this.updateValidity();
  };

  private onFocus = () => this.setState({ focused: true });

  private onBlur = () => {
    const { id, form } = this.props;
    form.onBlur(id);
    this.setState({ focused: false });
    this.updateValidity();
  };

  private updateValidity() {
    const { id, form, validateOnChange } = this.props;
    if (validateOnChange) {
      this.setState({ isValid: form.elementValid(id) !== false });
    }
  }

  override render() {
    const { props, state } = this;
    const { flex = true } = props;
    const error = !state.isValid && props.errorLabel;
    return (
      <Spacer bottom={Size.Padding.Tiny} flex={flex} style={keepContentHeight}>
        <FieldLabel label={props.label} error={error} nativeID={this.labelID} />
        <TextInput
          ref={this.setInput}
          allowFontScaling={false}
          aria-invalid={!state.isValid}
          aria-label={fieldName(props.label ?? props['aria-label'] ?? props.placeholder, error)}
          // For a filled field, Android's screen reader says the text instead of `aria-label`. The linked
          // label is still read.
          accessibilityLabelledBy={Platform.OS === 'android' && props.label ? this.labelID : undefined}
          autoCapitalize={props.autoCapitalize ?? 'none'}
          autoComplete={props.autoComplete}
          autoCorrect={props.autoCorrect}
          autoFocus={props.autoFocus}
          enterKeyHint={props.enterKeyHint}
          keyboardType={props.keyboardType ?? 'default'}
          onBlur={this.onBlur}
          onChangeText={this.onChangeText}
          onFocus={this.onFocus}
          onSubmitEditing={props.onSubmitEditing}
          placeholder={props.placeholder}
          placeholderTextColor={props.placeholderTextColor ?? Palette.Utility.Grey.color(300)}
          secureTextEntry={props.secureTextEntry}
          style={[
            styles.input,
            error ? styles.error : state.focused && styles.focus,
            state.focused && FOCUSED_SIZE,
          ]}
          submitBehavior={props.submitBehavior}
          testID={this.testID('TextInput', 'TextInput')}
          underlineColorAndroid={props.underlineColorAndroid ?? uiConstants.TRANSPARENT}
          value={state.value ?? ''}
        />
      </Spacer>
    );
  }
}

const { Grey, White, Focus, Error: ErrorColor } = Palette.Utility;

const PLATFORM_INSETS: TextStyle = AppConfig.isIOS
  ? { paddingTop: 7, paddingBottom: 7 }
  : { paddingTop: 3, paddingBottom: 0 };

const HEIGHT = 44;
const MARGIN = 5;

/**
 * Makes the focused field a hairline higher on Android, and its margin as much smaller, so that React Native lays the field out
 * again. Android asks a password manager only for fields that were laid out after they were attached to the window. Scenes are
 * attached after their layout (react-native-screens#4612).
 */
const FOCUSED_SIZE: TextStyle | null =
  Platform.OS === 'android'
    ? { height: HEIGHT + StyleSheet.hairlineWidth, marginBottom: MARGIN - StyleSheet.hairlineWidth }
    : null;

const styles = StyleSheet.create({
  input: {
    height: HEIGHT,
    flexShrink: 0,
    marginBottom: MARGIN,
    paddingHorizontal: 20,
    ...PLATFORM_INSETS,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 0,
    borderColor: Grey.color(900),
    backgroundColor: White.color(),
    color: Grey.color(900),
    fontSize: Font.Body.size(300),
    textAlignVertical: 'center',
    // The border shows the focus, so the browser's own outline is hidden.
    outlineStyle: 'solid',
    outlineWidth: 0,
    ...Font.GetPlatformFontFamilyAndWeight(),
  },
  focus: { borderColor: Focus.color() },
  error: { borderColor: ErrorColor.color() },
});
