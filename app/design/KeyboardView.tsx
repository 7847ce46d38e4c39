import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { Component } from './Component';

/** Outermost box of screens with text fields. Android makes room for its keyboard by itself. */
export default class KeyboardView extends Component<KeyboardAvoidingViewProps> {
  static componentName = 'Keyboard';

  override render() {
    return (
      <KeyboardAvoidingView {...this.props} behavior={AppConfig.isIOS ? 'padding' : undefined}>
        {this.props.children}
      </KeyboardAvoidingView>
    );
  }
}
