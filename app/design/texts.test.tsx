import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Body } from './Body';
import { Icon } from './Icon';
import { glyphs } from './icon/glyphs';
import { Link } from './Link';
import { Title } from './Title';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

test('a text keeps its typeface even if its style sets another', async () => {
  await render(
    <Body
      bold
      grey
      color="black"
      lineHeight={20}
      style={{ lineHeight: 30, fontFamily: 'Arial', fontWeight: '100' }}
    >
      Garden
    </Body>,
  );
  expect(styleOf('Garden')).toMatchObject({
    color: 'black',
    lineHeight: 20,
    fontFamily: 'Poppins',
    fontWeight: '600',
  });
});

test('texts ignore the phone’s font size, because fixed heights leave no room for it', async () => {
  await render(
    <>
      <Body>Garden</Body>
      <Title>Garden</Title>
      <Link>Garden</Link>
    </>,
  );
  expect(screen.getAllByText('Garden').map(({ props }) => props.allowFontScaling)).toEqual([
    false,
    false,
    false,
  ]);
});

test('running text and headings decode character references', async () => {
  await render(
    <>
      <Body>Cats &amp;amp; dogs, &amp;#39;caf&amp;eacute;&amp;#39; at R&amp;D; a &amp;lt; b</Body>
      <Title standard large>
        Cats &amp;amp; dogs
      </Title>
    </>,
  );
  expect(screen.getByText("Cats & dogs, 'café' at R&D; a < b")).toBeTruthy();
  expect(styleOf('Cats & dogs')).toMatchObject({ fontSize: 40, lineHeight: 48, fontWeight: '800' });
});

test('icons accept keys and glyph names, and render nothing for a name that the font lacks', async () => {
  const renderIcon = async (name?: string | null) => {
    const { toJSON } = await render(<Icon name={name} />);
    return toJSON()?.children?.[0];
  };
  expect(await renderIcon('flights')).toBe(String.fromCodePoint(glyphs.flight));
  expect(await renderIcon('chevron-right')).toBe(await renderIcon('chevronRight'));
  expect([
    await renderIcon(),
    await renderIcon(null),
    await renderIcon('unicorn'),
    await renderIcon('toString'),
  ]).toEqual(Array(4).fill(undefined));
});

test('a link ignores a second press within half a second, even after a re-render', async () => {
  jest.useFakeTimers();
  const first = jest.fn();
  const second = jest.fn();
  const { rerender } = await render(<Link onPress={first}>More</Link>);
  await fireEvent.press(screen.getByText('More'));
  await rerender(<Link onPress={second}>More</Link>);
  await fireEvent.press(screen.getByText('More'));
  expect([first, second].map((press) => press.mock.calls.length)).toEqual([1, 0]);
  jest.advanceTimersByTime(500);
  await fireEvent.press(screen.getByText('More'));
  expect(second).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
