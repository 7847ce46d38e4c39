export { FlatListWithHeaderView, styles } from './FlatListWithHeaderView';
export type { Section } from './rows';
