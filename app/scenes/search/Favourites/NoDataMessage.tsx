import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';

type Props = { title: string; message: string };

/** Shown in the middle of a tab without cards. */
export const NoDataMessage = ({ title, message }: Props) => (
  <Spacer flex middle horizontal={Size.Padding.Base} bottom={Size.BottomNavigation.AbsoluteHeight}>
    <Title grey center>
      {title}
    </Title>
    <Spacer top={Size.Padding.Tiny}>
      <Body small grey center>
        {message}
      </Body>
    </Spacer>
  </Spacer>
);
