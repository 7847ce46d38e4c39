export { RequestReviewModal } from './RequestReviewModal';
