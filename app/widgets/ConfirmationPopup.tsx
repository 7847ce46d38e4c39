import type { ButtonProps } from '../design/Button';
import type { TemplateValue } from '../texts/fillTemplate';
import { texts } from '../texts/texts';
import { Popup } from './Popup';

type Buttons = { left?: Partial<ButtonProps>; right?: Partial<ButtonProps> };

export const VARIANTS = {
  /** The popup's own outlined buttons. */
  plain: {},
  small: { left: { small: true }, right: { small: true } },
  accent: {
    left: { small: true, accentTextColor: true },
    right: { small: true, accentColor: true, secondary: false },
  },
  darkPrimary: {
    left: { small: true, darkPrimaryColor: true, darkPrimaryTextColor: true },
    right: { small: true, darkPrimaryColor: true, secondary: false },
  },
} satisfies Record<string, Buttons>;

export type PopupVariant = keyof typeof VARIANTS;

export type ConfirmationPopupProps = {
  visible: boolean;
  /** Called by the left button and by Android's back button. */
  onCancel: () => void;
  onConfirmation: () => void;
  variant?: PopupVariant;
  title?: string;
  message?: string;
  /** Replace the placeholders of the message, in this order. */
  values?: readonly TemplateValue[];
  /** "OK" unless given. */
  button?: string;
  /** "Cancel" unless given. */
  leftButton?: string;
  hideLeftButton?: boolean;
  smallLeftText?: boolean;
  /** For captions that don't fit the usual width. */
  androidButtonWidth?: number;
  testID?: string;
};

/** Asks for confirmation. Most popups are created by `confirmationPopup`; this is for those whose texts vary. */
export function ConfirmationPopup(props: ConfirmationPopupProps) {
  const { visible, variant = 'plain', message, values } = props;
  const { left, right }: Buttons = VARIANTS[variant];
  return (
    <Popup
      visible={visible}
      title={props.title}
      description={message && values ? texts.format(message, ...values) : message}
      leftButtonText={props.leftButton}
      leftButtonProps={{ ...left, smallText: props.smallLeftText }}
      hideLeftButton={props.hideLeftButton}
      rightButtonText={props.button}
      rightButtonProps={right}
      androidButtonWidth={props.androidButtonWidth}
      // The buttons can still be pressed while the popup fades out.
      onLeftPress={visible ? props.onCancel : undefined}
      onRightPress={visible ? props.onConfirmation : undefined}
      testID={props.testID}
    />
  );
}

type PopupTexts = typeof texts.popup;
type Wording = { title: string; message: string; button?: string; leftButton?: string; rightButton?: string };
type TextKey = { [Key in keyof PopupTexts]: PopupTexts[Key] extends Wording ? Key : never }[keyof PopupTexts];
type Overrides = Pick<ConfirmationPopupProps, 'button' | 'smallLeftText' | 'androidButtonWidth'>;

/**
 * Creates a popup with the texts of `texts.popup[textKey]`. `useConfirmation` opens and closes it.
 * `export const SaveDatesPopup = confirmationPopup('saveDates', 'darkPrimary');`
 */
export function confirmationPopup(textKey: TextKey, variant: PopupVariant, overrides?: Overrides) {
  // biome-ignore lint/correctness/noComponentHookFactories: only called at the top level of modules, so once for each popup
  return function NamedPopup(props: Omit<ConfirmationPopupProps, 'variant'>) {
    const { title, message, rightButton, button = rightButton, leftButton }: Wording = texts.popup[textKey];
    return (
      <ConfirmationPopup
        {...{ variant, title, button, leftButton }}
        {...overrides}
        {...props}
        message={props.message ?? message}
      />
    );
  };
}
