export { ListingLabels } from './ListingLabels';
export { ParallaxHeaderImage } from './ParallaxHeaderImage';
export { PictureHeaderView } from './PictureHeaderView';
export { listingHeader, petHeader, pictureHeaderSizes } from './sizes';
