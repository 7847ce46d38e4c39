import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Component } from './base/Component';
import { type CheckboxContent, type CheckboxLook, CheckboxRow } from './CheckboxRow';
import type { Form, Validator } from './form/Form';
import { Size } from './tokens';
import { noop } from './utilities';

export type CheckboxProps = CheckboxLook &
  CheckboxContent & {
    id: string;
    form: Form<unknown>;
    /** The initial state. The form doesn't get it: the field has no value there until the first toggle. */
    checked?: boolean;
    validator?: Validator<boolean>;
    validateOnChange?: boolean;
    onStateChange?: () => void;
    style?: StyleProp<ViewStyle>;
    testIdPrefix?: string;
  };

/** A check box that writes into a form. */
export class Checkbox extends Component<CheckboxProps, { checked: boolean }> {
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
    const { id, style, testIdPrefix = '' } = this.props;
    return (
      <View style={style} testID={this.testID()}>
        <CheckboxRow
          middle
          look={this.props}
          content={this.props}
          checked={this.state.checked}
          onPress={this.onCheckboxChange}
          testID={`${testIdPrefix}checkbox.${id}`}
        />
      </View>
    );
  }
}

/** @public */
export const styles = StyleSheet.create({
  /** For rows that line up with a check box. */
  container: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
    height: Size.ButtonHeight.Base,
  },
});
