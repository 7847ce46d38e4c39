import type { ReactNode } from 'react';

export type DialogProps = {
  /**
   * To close a dialog that opens by itself, set this to false rather than unmount the dialog. On iOS a dialog that is
   * unmounted during its opening animation stays on the screen for good.
   */
  visible: boolean;
  /** The name of the dialog for screen readers. */
  label?: string;
  /** Shows the scene around and through the content. */
  transparent?: boolean;
  /** The content animates itself, so the dialog doesn't fade. Hide the dialog only after the content's exit animation. */
  animatesItself?: boolean;
  /** Lets an opaque dialog reach under the status bar. */
  statusBarTranslucent?: boolean;
  /**
   * Called for the back button of Android or of the browser, for VoiceOver's gesture for "back", and for Escape on a keyboard.
   * The dialog stays open until the parent hides it.
   */
  onRequestClose: () => void;
  children?: ReactNode;
  testID?: string;
};
