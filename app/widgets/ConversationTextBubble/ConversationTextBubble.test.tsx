import { render, screen } from '@testing-library/react-native';
import { ConversationTextBubble, type ConversationTextBubbleProps } from './ConversationTextBubble';
import { findIfContinuousThread, type ThreadPosition } from './findIfContinuousThread';

jest.useFakeTimers({ now: new Date('2024-03-05T15:00:00Z') });

const message = { sentBy: 'contact', sendDate: '2024-03-05T12:00:00Z' } as const;
const above = { sentBy: 'contact', type: 'message', sendDate: '2024-03-05T11:40:01Z' } as const;

test.each<[string, ThreadPosition, boolean]>([
  ['a text 1199 seconds older', { nextItem: above }, true],
  ['a text 1200 seconds older', { nextItem: { ...above, sendDate: '2024-03-05T11:40:00Z' } }, false],
  ['a photo', { nextItem: { ...above, type: 'message-photo' } }, true],
  ['a video', { nextItem: { ...above, type: 'message-video' } }, true],
  ['a card', { nextItem: { ...above, type: 'assignment-application' } }, false],
  ['the other side', { nextItem: { ...above, sentBy: 'me' } }, false],
  ['a text without a date', { nextItem: { ...above, sendDate: undefined } }, false],
  ['nothing', {}, false],
  ['a text, with joining off', { nextItem: above, useContinuousThread: false }, false],
])('whether a message joins when below %s', (_, position, joins) => {
  expect(findIfContinuousThread({ ...message, ...position })).toBe(joins);
});

const newest = { sentBy: 'me', isLastMessage: true } as const;

test.each<[string, ConversationTextBubbleProps, string[]]>([
  ['the contact’s', {}, ['3 hours ago', 'avatar']],
  ['a joined one', { nextItem: above }, []],
  ['one without time', { showTime: false }, ['avatar']],
  ['the contact’s newest', { isLastMessage: true, isRead: true }, ['3 hours ago', 'avatar']],
  ['an own one', { sentBy: 'me', sendDate: '2024-03-05T14:00:00Z' }, ['An hour ago']],
  ['the own newest', newest, ['3 hours ago', 'Unread']],
  ['the own newest, read', { ...newest, isRead: true }, ['3 hours ago', 'Read']],
  ['the own newest in a card', { ...newest, showTime: false, hideReadStatus: true }, []],
])('what stands around %s', async (_, props, around) => {
  const avatarPhoto = { publicId: 'anna.jpg', description: 'Anna' };
  await render(
    <ConversationTextBubble {...message} body="Tom &amp; Ann" avatarPhoto={avatarPhoto} {...props} />,
  );
  expect(screen.getByText('Tom & Ann')).toBeOnTheScreen();
  expect([
    ...screen.queryAllByText(/ago$|read$/i).flatMap((text) => text.children),
    ...screen.queryAllByLabelText('Anna').map(() => 'avatar'),
  ]).toEqual(around);
});

test.each<[string, ConversationTextBubbleProps, string | null]>([
  ['the contact’s', {}, 'Ada, 3 hours ago'],
  ['a joined one, which a browser reads before the one above', { nextItem: above }, 'Ada'],
  ['the contact’s, who has no name here', { contactName: undefined }, 'Contact, 3 hours ago'],
  ['an own one', { sentBy: 'me' }, 'Me, 3 hours ago'],
  ['an own one on its way', { sentBy: 'me', showTime: false, uploading: true }, 'Me, sending'],
  ['one in a card, which tells it', { showTime: false }, null],
])('who is heard to have written %s', async (_, props, line) => {
  await render(<ConversationTextBubble {...message} contactName="Ada" body="Hello" {...props} />);
  const lines = screen.queryAllByLabelText(/^(Ada|Me|Contact)\b/);
  expect(lines.map(({ props }) => props.accessibilityLabel ?? props['aria-label'])).toEqual(
    line ? [line] : [],
  );
});
