export { default } from './PetAvatarCard';
