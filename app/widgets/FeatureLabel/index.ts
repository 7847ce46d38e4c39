export { FeatureLabel, styles } from './FeatureLabel';
export { FeatureLabels } from './FeatureLabels';
