export { default } from './ExperimentalFeature';
