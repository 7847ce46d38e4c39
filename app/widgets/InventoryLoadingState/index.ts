export { default, styles } from './InventoryLoadingState';
