export { PetAvatarCard } from './PetAvatarCard';
