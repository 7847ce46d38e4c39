export { PetStrip } from './PetStrip';
