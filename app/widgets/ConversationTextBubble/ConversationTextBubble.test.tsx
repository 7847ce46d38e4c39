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
])('whether a message joins the one above, if above it is %s', (_, position, joins) => {
  expect(findIfContinuousThread({ ...message, ...position })).toBe(joins);
});

const newest = { sentBy: 'me', isLastMessage: true } as const;

test.each<[string, ConversationTextBubbleProps, string[]]>([
  ['the contact’s message', {}, ['3 hours ago', 'avatar']],
  ['a message that joins the one above', { nextItem: above }, []],
  ['a message without its time', { showTime: false }, ['avatar']],
  ['the contact’s newest message', { isLastMessage: true, isRead: true }, ['3 hours ago', 'avatar']],
  ['an own message', { sentBy: 'me', sendDate: '2024-03-05T14:00:00Z' }, ['An hour ago']],
  ['the newest own message', newest, ['3 hours ago', 'Unread']],
  ['the newest own message, once it is read', { ...newest, isRead: true }, ['3 hours ago', 'Read']],
  ['the newest own message in a card', { ...newest, showTime: false, hideReadStatus: true }, []],
])('time, avatar and read mark around %s', async (_, props, around) => {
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
  ['the contact’s message', {}, 'Ada, 3 hours ago'],
  ['a joined message, which a browser reads before the one above', { nextItem: above }, 'Ada'],
  ['the message of a contact without a name', { contactName: undefined }, 'Contact, 3 hours ago'],
  ['an own message', { sentBy: 'me' }, 'Me, 3 hours ago'],
  ['an own message that is being sent', { sentBy: 'me', showTime: false, uploading: true }, 'Me, sending'],
  ['a message in a card, which has a label of its own', { showTime: false }, null],
])('the writer and time that screen readers say for %s', async (_, props, line) => {
  await render(<ConversationTextBubble {...message} contactName="Ada" body="Hello" {...props} />);
  const lines = screen.queryAllByLabelText(/^(Ada|Me|Contact)\b/);
  expect(lines.map(({ props }) => props.accessibilityLabel ?? props['aria-label'])).toEqual(
    line ? [line] : [],
  );
});
