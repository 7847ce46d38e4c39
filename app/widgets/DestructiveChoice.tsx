import { useEffect, useEffectEvent } from 'react';
import { AppConfig } from '../config/AppConfig';
import { Palette } from '../design/tokens';
import { actionSheet } from '../platform/actionSheet';
import { texts } from '../texts/texts';
import { ConfirmationPopup, type ConfirmationPopupProps, type PopupVariant } from './ConfirmationPopup';
import { useModalQueue } from './Dialog/useModalQueue';

/** The keys are those of `texts.actionSheet`. */
const QUESTIONS = {
  archive: { variant: 'small', tintColor: undefined },
  deleteSavedSearchFilter: { variant: 'accent', tintColor: Palette.Primary.color() },
} satisfies Record<string, { variant: PopupVariant; tintColor?: string }>;

export type DestructiveChoiceProps = Pick<
  ConfirmationPopupProps,
  'visible' | 'onCancel' | 'onConfirmation'
> & {
  question: keyof typeof QUESTIONS;
};

/**
 * Asks for confirmation before something is removed: with the system's action sheet on iOS, in a popup on Android.
 * `<DestructiveChoice question="archive" {...archiving.popup} />`, with `useConfirmation`.
 */
export function DestructiveChoice({ question, ...props }: DestructiveChoiceProps) {
  return AppConfig.isIOS ? (
    <Sheet question={question} {...props} />
  ) : (
    <ConfirmationPopup {...texts.actionSheet[question]} variant={QUESTIONS[question].variant} {...props} />
  );
}

function Sheet({ question, visible, onCancel, onConfirmation }: DestructiveChoiceProps) {
  // iOS shows one sheet or dialog at a time, so the sheet waits in the queue of the dialogs.
  const { visible: isShown, onShow, onDismiss } = useModalQueue(visible);
  const answer = useEffectEvent((isConfirmed: boolean) => (isConfirmed ? onConfirmation() : onCancel()));
  useEffect(() => {
    if (!isShown) return;
    onShow();
    let isWanted = true;
    const { tintColor } = QUESTIONS[question];
    actionSheet
      .confirm({ ...texts.actionSheet[question], cancelButton: texts.button.cancel, tintColor })
      // In a browser the code of the sheet is loaded first, which may fail.
      .catch(() => false)
      .then((isConfirmed) => isWanted && answer(isConfirmed));
    return () => {
      isWanted = false;
      // The sheet has closed by now: it reports the answer only after closing, and then the parent hides it.
      onDismiss();
    };
  }, [isShown, question, onShow, onDismiss]);
  return null;
}
