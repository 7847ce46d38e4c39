export { BodyWithReadMore } from './BodyWithReadMore';
