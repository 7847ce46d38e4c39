export { styles } from '../Dialog/FullScreenDialog';
export { default } from './ConfirmationModal';
