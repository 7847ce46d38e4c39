import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';
import { Component } from './base/Component';

/**
 * The outermost view of screens with text fields. Android needs the padding too: it no longer resizes an app for the
 * keyboard if the app is drawn edge to edge. Where it still does, the padding is 0.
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
