export { type OpinionKind, opinionColor, Score } from './Score';
export { StarRating } from './StarRating';
