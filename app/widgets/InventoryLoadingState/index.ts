export { InventoryLoadingState, styles } from './InventoryLoadingState';
