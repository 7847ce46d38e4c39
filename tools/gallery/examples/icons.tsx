import { Body } from '../../../app/design/Body';
import { Icon } from '../../../app/design/Icon';
import { glyphs } from '../../../app/design/icon/glyphs';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import { Palette, Size } from '../../../app/design/tokens';
import type { Examples } from './types';

export const icons: Examples = {
  Sizes: (
    <Row middle>
      {Object.values(Size.Icon).map((size) => (
        <Icon key={size} name="dog" size={size} color={Palette.Primary.color()} />
      ))}
    </Row>
  ),
  'Every glyph at 16 and 24 points': (
    <Row wrap>
      {Object.keys(glyphs).map((name) => (
        <Spacer key={name} width={75} vertical={6} center>
          <Row>
            <Icon name={name} size={16} color={Palette.Utility.Grey.color(900)} />
            <Spacer left={6} />
            <Icon name={name} color={Palette.Utility.Grey.color(900)} />
          </Row>
          <Body xSmall grey lines={1}>
            {name}
          </Body>
        </Spacer>
      ))}
    </Row>
  ),
};
