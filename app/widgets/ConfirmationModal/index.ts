export { styles } from '../Dialog/FullScreenDialog';
export { ConfirmationModal } from './ConfirmationModal';
