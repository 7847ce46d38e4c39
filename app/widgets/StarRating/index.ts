export { default, styles } from './StarRating';
