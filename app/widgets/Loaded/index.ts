export { isThere, Loaded, type LoadedProps } from './Loaded';
