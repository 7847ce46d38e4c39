export { StarRating, styles } from './StarRating';
