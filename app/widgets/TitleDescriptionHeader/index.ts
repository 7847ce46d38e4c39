export { TitleDescriptionHeader } from './TitleDescriptionHeader';
