export { AnimalRow } from './AnimalRow';
