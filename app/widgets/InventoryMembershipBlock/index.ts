export { InventoryMembershipBlock } from './InventoryMembershipBlock';
