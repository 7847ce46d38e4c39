export { InventoryLoadingState } from './InventoryLoadingState';
