export { default } from './InventoryMembershipBlock';
