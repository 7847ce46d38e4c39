export { default, styles } from './FeatureLabel';
