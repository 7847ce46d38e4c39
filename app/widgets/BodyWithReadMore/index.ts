export { default } from './BodyWithReadMore';
