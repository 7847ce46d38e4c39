import Row from '../../../app/design/Row';
import Spacer from '../../../app/design/Spacer';
import { images } from '../../../app/texts/assets';
import FastImage from '../../../app/widgets/FastImage';
import type { FastImageProps } from '../../../app/widgets/FastImage/FastImage';
import { imageTransformations } from '../../../app/widgets/FastImage/imageService';
import type { Examples } from './types';

const { GOLDEN, SQUARE } = imageTransformations;

/** A single grey point, as a phone reads a photo that it sends. */
const POINT =
  '/9j/4AAQSkZJRgABAQEASABIAAD/2wBDAP//////////////////////////////////////////////////////////////////////////////////////wgALCAABAAEBAREA/8QAFBABAAAAAAAAAAAAAAAAAAAAAP/aAAgBAQABPxA=';

const picture = (props: FastImageProps) => (
  <Spacer padding={4}>
    <FastImage placeholder={images.placeholderListing} {...props} />
  </Spacer>
);

export const pictures: Examples = {
  'A listing photo, with and without shadow': (
    <Row wrap>
      {picture({ source: { publicId: 'media/room/1.jpg' }, transformation: GOLDEN, width: 160, height: 100 })}
      {picture({
        source: { publicId: 'media/beach/2.png' },
        transformation: GOLDEN,
        width: 160,
        height: 100,
        hasTopShadow: false,
      })}
    </Row>
  ),
  'Missing, broken, being sent': (
    <Row wrap>
      {picture({ style: { width: 96, height: 96 } })}
      {picture({ source: { publicId: 'media/none.jpg' }, transformation: SQUARE, width: 96, height: 96 })}
      {picture({ source: { publicId: 'file-1', uploading: true, source: POINT }, width: 96, height: 96 })}
    </Row>
  ),
};
