import { useEffect, useEffectEvent } from 'react';
import { AppConfig } from '../config/AppConfig';
import { Palette } from '../design/tokens';
import { actionSheet } from '../platform/actionSheet';
import { texts } from '../texts/texts';
import { ConfirmationPopup, type ConfirmationPopupProps, type PopupLook } from './ConfirmationPopup';
import { useModalQueue } from './Dialog/useModalQueue';

/** By their keys in `texts.actionSheet`. */
const QUESTIONS = {
  archive: { look: 'small', tintColor: undefined },
  deleteSavedSearchFilter: { look: 'accent', tintColor: Palette.Primary.color() },
} satisfies Record<string, { look: PopupLook; tintColor?: string }>;

export type DestructiveChoiceProps = Pick<
  ConfirmationPopupProps,
  'visible' | 'onCancel' | 'onConfirmation'
> & {
  question: keyof typeof QUESTIONS;
};

/**
 * Asks before something is removed: on the system's sheet on iOS, in a popup on Android.
 * `<DestructiveChoice question="archive" {...archiving.popup} />`, with `useConfirmation`.
 */
export function DestructiveChoice({ question, ...props }: DestructiveChoiceProps) {
  return AppConfig.isIOS ? (
    <Sheet question={question} {...props} />
  ) : (
    <ConfirmationPopup {...texts.actionSheet[question]} look={QUESTIONS[question].look} {...props} />
  );
}

function Sheet({ question, visible, onCancel, onConfirmation }: DestructiveChoiceProps) {
  // iOS shows one thing over the scene at a time, whether a sheet or a dialog.
  const { visible: isShown, onShow, onDismiss } = useModalQueue(visible);
  const answer = useEffectEvent((isConfirmed: boolean) => (isConfirmed ? onConfirmation() : onCancel()));
  useEffect(() => {
    if (!isShown) return;
    onShow();
    let isWanted = true;
    const { tintColor } = QUESTIONS[question];
    actionSheet
      .confirm({ ...texts.actionSheet[question], cancelButton: texts.button.cancel, tintColor })
      // In a browser the sheet is fetched first, which may fail.
      .catch(() => false)
      .then((isConfirmed) => isWanted && answer(isConfirmed));
    return () => {
      isWanted = false;
      // It answers once it has gone.
      onDismiss();
    };
  }, [isShown, question, onShow, onDismiss]);
  return null;
}
