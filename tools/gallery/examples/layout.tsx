import { Body } from '../../../app/design/Body';
import { Border } from '../../../app/design/Border';
import { Column } from '../../../app/design/Column';
import { Filler } from '../../../app/design/Filler';
import { Row } from '../../../app/design/Row';
import { Screen } from '../../../app/design/Screen';
import { Spacer } from '../../../app/design/Spacer';
import type { Examples } from './types';

const boxes = ['one', 'two', 'three'].map((text) => (
  <Spacer key={text} padding={8} primaryColor>
    <Body small>{text}</Body>
  </Spacer>
));

export const layout: Examples = {
  'Spacer with padding 24, top 8': (
    <Spacer padding={24} top={8} lightPrimaryColor>
      <Spacer height={16} accentColor />
    </Spacer>
  ),
  'Spacer, centred and in the middle': (
    <Spacer center middle height={60} lightestGrey>
      <Spacer width={40} height={16} accentColor />
    </Spacer>
  ),
  'Screen: fills its room, in white': (
    <Spacer height={80} padding={8} lightestGrey>
      <Screen />
    </Spacer>
  ),
  Row: <Row>{boxes}</Row>,
  'Row right': <Row right>{boxes}</Row>,
  'Row center': <Row center>{boxes}</Row>,
  'Row space': <Row space>{boxes}</Row>,
  'Row spaceAround': <Row spaceAround>{boxes}</Row>,
  'Row with a filler': (
    <Row middle>
      {boxes[0]}
      <Filler />
      {boxes[1]}
    </Row>
  ),
  'Row wrap': (
    <Row wrap>
      {boxes}
      {boxes.map((box) => (
        <Spacer key={box.key} width={120}>
          {box}
        </Spacer>
      ))}
    </Row>
  ),
  'Column right': <Column right>{boxes}</Column>,
  'Column center': <Column center>{boxes}</Column>,
  'Border: hairline, two points, top and bottom': (
    <Spacer padding={8}>
      <Border grey />
      <Spacer top={8} />
      <Border bottom size={2} accentColor />
      <Spacer top={8} />
      <Border vertical size={3} primaryColor style={{ height: 20 }} />
    </Spacer>
  ),
};
