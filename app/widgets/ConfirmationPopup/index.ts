export {
  ConfirmationPopup,
  type ConfirmationPopupProps,
  confirmationPopup,
  type PopupLook,
} from './ConfirmationPopup';
