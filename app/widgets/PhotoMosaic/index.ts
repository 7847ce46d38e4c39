export { type MosaicLayout, PhotoMosaicRow } from './PhotoMosaicRow';
