export { ApplicationAssignmentsList } from './ApplicationAssignmentsList';
