export { styles } from '../Dialog/FullScreenDialog';
export { default } from './ActionModal';
