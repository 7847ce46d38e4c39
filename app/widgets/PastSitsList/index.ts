export { PastSitsList } from './PastSitsList';
