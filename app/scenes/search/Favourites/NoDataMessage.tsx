import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { texts } from '../../../texts/texts';

type Props = { title: string; message: string; isLoading: boolean };

/** Stands in the middle of a tab without cards. */
export const NoDataMessage = ({ title, message, isLoading }: Props) => (
  <Spacer flex middle horizontal={Size.Padding.Base} bottom={Size.BottomNavigation.AbsoluteHeight}>
    <Title grey center>
      {isLoading ? texts.text.loading : title}
    </Title>
    {!isLoading && (
      <Spacer top={Size.Padding.Tiny}>
        <Body small grey center>
          {message}
        </Body>
      </Spacer>
    )}
  </Spacer>
);
