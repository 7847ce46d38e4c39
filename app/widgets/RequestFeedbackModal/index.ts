export { RequestFeedbackModal } from './RequestFeedbackModal';
