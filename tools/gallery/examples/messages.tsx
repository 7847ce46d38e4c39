import { View } from 'react-native';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import { Triangle } from '../../../app/design/Triangle';
import { UnreadDot } from '../../../app/design/UnreadDot';
import { MINUTE } from '../../../app/model/dates';
import type { Message } from '../../../app/model/records/messages';
import { ConversationTextBubble } from '../../../app/widgets/ConversationTextBubble';
import { FlatListWithHeaderView } from '../../../app/widgets/FlatListWithHeaderView';
import { long } from './texts';
import type { Examples } from './types';

const anna = { publicId: 'media/person/1.jpg', description: 'Anna' };
const upright = { rotated: false, showTime: false };

const said = (sentBy: Message['sentBy'], minutesAgo: number, body: string): Message => ({
  id: String(minutesAgo),
  type: 'message',
  sentBy,
  sendDate: new Date(Date.now() - minutesAgo * MINUTE).toISOString(),
  body,
});

const newestFirst = [
  said('me', 1, 'See you then!'),
  said('me', 5, 'Friday suits us'),
  said('contact', 55, 'Call 020 7946 0000, or see www.example.com/the-cottage-by-the-river/how-to-find-us'),
  said('contact', 60, 'Hello from Anna &amp; Tom'),
];

const DIRECTIONS = ['up', 'right', 'down', 'left', 'up-left', 'up-right', 'down-left', 'down-right'] as const;

export const messages: Examples = {
  'ConversationTextBubble: two runs in a mirrored list': (
    <Spacer whiteOff height={640}>
      <FlatListWithHeaderView
        reversed
        data={newestFirst}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <ConversationTextBubble
            {...item}
            nextItem={newestFirst[index + 1]}
            isLastMessage={index === 0}
            avatarPhoto={anna}
          />
        )}
      />
    </Spacer>
  ),
  'ConversationTextBubble on a white page: with avatar, without, own and read, empty': (
    <View style={{ gap: 16 }}>
      <ConversationTextBubble {...upright} sentBy="contact" avatarPhoto={anna} body={long} />
      <ConversationTextBubble {...upright} sentBy="contact" body="Thank you" />
      <ConversationTextBubble {...upright} sentBy="me" isLastMessage isRead body="You are welcome" />
      <ConversationTextBubble {...upright} sentBy="me" />
    </View>
  ),
  UnreadDot: <UnreadDot label="Unread" />,
  [`Triangle: ${DIRECTIONS.join(', ')}`]: (
    <Row spaceAround>
      {DIRECTIONS.map((direction) => (
        <Triangle key={direction} accentColor direction={direction} width={24} height={24} />
      ))}
    </Row>
  ),
};
