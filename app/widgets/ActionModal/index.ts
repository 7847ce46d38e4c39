export { ActionModal } from './ActionModal';
