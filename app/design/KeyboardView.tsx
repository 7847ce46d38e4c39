import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';
import { Component } from './base/Component';

/**
 * Outermost box of screens with text fields. Android needs the padding as well: where apps draw up to the edges of
 * the screen, it no longer makes room for its keyboard by itself. Where it still does, nothing is left to add.
 */
export class KeyboardView extends Component<KeyboardAvoidingViewProps> {
  static componentName = 'Keyboard';

  override render() {
    return (
      <KeyboardAvoidingView {...this.props} behavior="padding">
        {this.props.children}
      </KeyboardAvoidingView>
    );
  }
}
