import { useState } from 'react';
import { Body } from '../../../app/design/Body';
import { Spacer } from '../../../app/design/Spacer';
import { PhotoMosaicRow } from '../../../app/widgets/PhotoMosaic';
import type { Examples } from './types';

const photos = ['room', 'dog', 'cat'].flatMap((kind) =>
  [1, 2, 3].map((number) => ({ publicId: `media/${kind}/${number}.jpg` })),
);

function Mosaic() {
  const [pressed, setPressed] = useState<number>();
  const gallery = { photos, onItemPress: setPressed };
  return (
    <Spacer lightestGrey padding={16} style={{ gap: 16 }}>
      <PhotoMosaicRow {...gallery} layout="bigRight" start={0} />
      <PhotoMosaicRow {...gallery} layout="full" start={3} />
      <PhotoMosaicRow {...gallery} layout="bigLeft" start={4} />
      <PhotoMosaicRow {...gallery} layout="pair" start={7} />
      {pressed !== undefined && <Body small darkGrey>{`Opens at ${pressed}`}</Body>}
    </Spacer>
  );
}

export const mosaic: Examples = { 'PhotoMosaicRow: bigRight, full, bigLeft, pair': <Mosaic /> };
