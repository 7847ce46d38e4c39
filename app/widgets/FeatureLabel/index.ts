export { FeatureLabel } from './FeatureLabel';
export { FeatureLabels } from './FeatureLabels';
