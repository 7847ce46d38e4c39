export { styles } from '../Dialog/FullScreenDialog';
export { ActionModal } from './ActionModal';
