import { useState } from 'react';
import { Button } from '../../../app/design/Button';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import { images } from '../../../app/texts/assets';
import { FastImage } from '../../../app/widgets/FastImage';
import type { FastImageProps } from '../../../app/widgets/FastImage/FastImage';
import { imageTransformations } from '../../../app/widgets/FastImage/imageService';
import type { Examples } from './types';

const { GOLDEN, SQUARE } = imageTransformations;

/** An image of one blue pixel, in the format in which the app reads a photo before it sends it. */
const POINT =
  '/9j/2wBDABALDA4MChAODQ4SERATGCgaGBYWGDEjJR0oOjM9PDkzODdASFxOQERXRTc4UG1RV19iZ2hnPk1xeXBkeFxlZ2P/2wBDARESEhgVGC8aGi9jQjhCY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2NjY2P/wAARCAABAAEDASIAAhEBAxEB/8QAFQABAQAAAAAAAAAAAAAAAAAAAAX/xAAUEAEAAAAAAAAAAAAAAAAAAAAA/8QAFQEBAQAAAAAAAAAAAAAAAAAABAX/xAAUEQEAAAAAAAAAAAAAAAAAAAAA/9oADAMBAAIRAxEAPwCMAqgv/9k=';

const picture = (props: FastImageProps) => (
  <Spacer padding={4}>
    <FastImage placeholder={images.placeholderListing} {...props} />
  </Spacer>
);

const STAGES = [
  { source: { publicId: 'file-1', uploading: true }, next: 'Read the file' },
  { source: { publicId: 'file-1', uploading: true, source: POINT }, next: 'Finish the upload' },
  { source: { publicId: 'media/beach/2.jpg', uploading: false }, next: 'Send again' },
];

function Sending() {
  const [step, setStep] = useState(0);
  const { source, next } = STAGES[step % STAGES.length];
  return (
    <Spacer center>
      <FastImage
        key={Math.floor(step / STAGES.length)}
        source={source}
        placeholder={images.placeholderListing}
        transformation={GOLDEN}
        style={{ width: 220, height: 135 }}
        testID="sent"
      />
      <Spacer top={8} />
      <Button secondary primaryColor width={220} text={next} onPress={() => setStep(step + 1)} />
    </Spacer>
  );
}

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
  'Missing, broken': (
    <Row wrap>
      {picture({ style: { width: 96, height: 96 } })}
      {picture({ source: { publicId: 'media/none.jpg' }, transformation: SQUARE, width: 96, height: 96 })}
    </Row>
  ),
  'A photo being sent': <Sending />,
};
