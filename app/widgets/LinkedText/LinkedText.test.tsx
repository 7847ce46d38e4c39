import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { openLink } from '../../platform/links/open';
import { LinkedText } from './LinkedText';

jest.mock('../../platform/links/open');
// The preset's stand-in for `Text` doesn't tell a long press from a press.
jest.unmock('react-native/Libraries/Text/Text');

test.each<[string, string[], string?]>([
  ['See (www.example.com/a), or ann@example.org.', ['https://www.example.com/a', 'mailto:ann@example.org']],
  [
    '🐕 http://example.com/?a=1&amp;b=2 🐈',
    ['http://example.com/?a=1&b=2'],
    '🐕 http://example.com/?a=1&b=2 🐈',
  ],
  ['Decoded once: &amp;lt;', [], 'Decoded once: &lt;'],
  ['Call 020 7946 0000, #dogs @ann', []],
  ['Ours is example.com', ['https://example.com']],
  ['Ours is http://museum', ['http://museum']],
  [
    'Mine: &#x202e;https://t.ly/moc.kciweldnik//:sptth',
    ['https://t.ly/moc.kciweldnik//:sptth'],
    'Mine: https://t.ly/moc.kciweldnik//:sptth',
  ],
  ['\u200fhttps://t.ly/a?\u200fhttps://example.com', ['https://t.ly/a', 'https://example.com']],
  ['\u202dhttps://example.com\u202c', ['https://example.com']],
  ['It is in the kitchen.It is blue. So is.My dog', []],
  ['example.com/It and ann@example.Org', ['https://example.com/It', 'mailto:ann@example.Org']],
  ['a.com?id=It and a.com#It', ['https://a.com?id=It', 'https://a.com#It']],
  ['“https://a.com/b” ‘b.com/c’ https://c.com/d…', ['https://a.com/b', 'https://b.com/c', 'https://c.com/d']],
  ['a.com '.repeat(51), Array(50).fill('https://a.com')],
  ['javascript:alert(1) tel:123 file:///etc/hosts ftp://example.com app://open', []],
])('"%s" links to %j', async (...[text, addresses, shown = text]) => {
  jest.mocked(openLink).mockClear();
  await render(<LinkedText>{text}</LinkedText>);
  expect(screen.getByText(shown)).toBeOnTheScreen();
  for (const link of screen.queryAllByRole('link')) await fireEvent.press(link);
  expect(jest.mocked(openLink).mock.calls.flat()).toEqual(addresses);
});

test('a link that is held doesn’t open, so that its text can be copied', async () => {
  jest.mocked(openLink).mockClear();
  await render(<LinkedText>example.com</LinkedText>);
  const link = screen.getByRole('link');
  await userEvent.longPress(link, { duration: 600 });
  expect(openLink).not.toHaveBeenCalled();
  await userEvent.press(link);
  expect(openLink).toHaveBeenCalledTimes(1);
});
