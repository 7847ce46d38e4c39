import { useState } from 'react';
import { Body } from '../../../app/design/Body';
import { Link, type LinkProps } from '../../../app/design/Link';
import { Title } from '../../../app/design/Title';
import { LinkedText } from '../../../app/widgets/LinkedText';
import type { Examples } from './types';

export const long =
  'Three quiet cats, one very loud parrot and a garden that slopes down to the river wait for you near Saint-Rémy-de-Provence';

function CountedLink(props: LinkProps) {
  const [count, setCount] = useState(0);
  return <Link {...props} onPress={() => setCount(count + 1)}>{`Followed ${count} times`}</Link>;
}

export const texts: Examples = {
  Title: <Title darkGrey>{long}</Title>,
  'Title standard': (
    <Title darkGrey standard>
      {long}
    </Title>
  ),
  'Title large, two lines': (
    <Title primaryColor large lines={2} ellipsize="tail">
      {long}
    </Title>
  ),
  Body: <Body darkGrey>{long}</Body>,
  'Body bold, italic, right': (
    <Body darkGrey bold italic right>
      {long}
    </Body>
  ),
  'Body small, one line': (
    <Body grey small lines={1} ellipsize="tail">
      {long}
    </Body>
  ),
  'Body xSmall, centred': (
    <Body grey xSmall center>
      {long}
    </Body>
  ),
  'Body with character references': (
    <Body darkGrey>
      Cats &amp;amp; dogs, caf&amp;eacute;, &amp;#39;quoted&amp;#39;, R&amp;D; &amp;copyright;
      &amp;lt;b&amp;gt;
    </Body>
  ),
  'Body and Title without text': (
    <>
      <Body darkGrey />
      <Title darkGrey />
    </>
  ),
  LinkedText: (
    <LinkedText darkGrey>
      {
        'Photos &amp; directions are at www.example.com/our-home. Write to ann@example.org, or call 020 7946 0000.'
      }
    </LinkedText>
  ),
  Link: <CountedLink darkPrimaryColor underline />,
  'Link disabled': <CountedLink grey disabled />,
  'Link loading': (
    <Link accentColor animated isLoading bold onPress={() => console.log('link')}>
      Loading more sits
    </Link>
  ),
};
