import { View } from 'react-native';
import { Animation } from '../../../app/design/Animation';
import { ANIMATIONS_ASPECT_RATIO } from '../../../app/design/animation/aspectRatios';
import { Loader } from '../../../app/design/Loader';
import { Row } from '../../../app/design/Row';
import type { Examples } from './types';

export const motion: Examples = {
  'Loader small, white': <Loader small white style={{ height: 90 }} />,
  'Loader grey': <Loader whiteLoader style={{ height: 160 }} />,
  'Loader over its parent': (
    <View style={{ height: 120, backgroundColor: '#00A69B' }}>
      <Loader small absoluteFill />
    </View>
  ),
  Animations: (
    <Row wrap>
      {Object.keys(ANIMATIONS_ASPECT_RATIO).map((name) => (
        <Animation key={name} loop size={100} {...{ [name]: true }} />
      ))}
    </Row>
  ),
};
