import type { ReactNode } from 'react';

export type DialogProps = {
  visible: boolean;
  /** The name of the dialog for screen readers. */
  label?: string;
  /** Shows the scene around and through the content. */
  transparent?: boolean;
  /** Its content brings a movement of its own. It still fades out. */
  appearsAtOnce?: boolean;
  /** Lets an opaque dialog reach under the status bar. */
  statusBarTranslucent?: boolean;
  /** Android's back button, and Escape on a keyboard in a browser. The dialog stays until its owner hides it. */
  onRequestClose: () => void;
  children?: ReactNode;
  testID?: string;
};
