import type { ReactNode } from 'react';

export type DialogProps = {
  /**
   * Hide what opens by itself, rather than leave it out: a dialog that its page drops while it still comes stays on an iPhone for
   * good.
   */
  visible: boolean;
  /** The name of the dialog for screen readers. */
  label?: string;
  /** Shows the scene around and through the content. */
  transparent?: boolean;
  /** Its content brings the movements in place of the fade, and has left when the dialog goes. */
  animatesItself?: boolean;
  /** Lets an opaque dialog reach under the status bar. */
  statusBarTranslucent?: boolean;
  /** Android's back button, and Escape on a keyboard in a browser. The dialog stays until its owner hides it. */
  onRequestClose: () => void;
  children?: ReactNode;
  testID?: string;
};
