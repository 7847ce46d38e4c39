export { ExperimentalFeature } from './ExperimentalFeature';
