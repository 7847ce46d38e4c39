export { TitledSection } from './TitledSection';
