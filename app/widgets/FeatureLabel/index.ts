export { FeatureLabel, styles } from './FeatureLabel';
