export { ListingLabels } from './ListingLabels';
export { ParallaxHeaderImage } from './ParallaxHeaderImage';
export { type PictureHeaderProps, PictureHeaderView } from './PictureHeaderView';
export { listingHeader, petHeader, pictureHeaderSizes } from './sizes';
