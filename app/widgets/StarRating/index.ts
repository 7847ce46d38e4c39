export { type OpinionKind, opinionColor, Score } from './Score';
export { StarRating, styles } from './StarRating';
