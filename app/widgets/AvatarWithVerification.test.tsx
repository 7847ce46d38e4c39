import { render, screen, within } from '@testing-library/react-native';
import { glyphs } from '../design/icon/glyphs';
import { AvatarWithVerification } from './AvatarWithVerification';

test.each([
  ['standard', 'id-verification', 'ID verified'],
  ['enhanced', 'background-checked', 'Background checked'],
] as const)('the level %s has the badge %s', async (level, glyph, label) => {
  await render(<AvatarWithVerification verificationLevel={level} />);
  const badge = within(screen.getByLabelText(label));
  expect(badge.getByText(String.fromCodePoint(glyphs[glyph]), { includeHiddenElements: true })).toBeTruthy();
});

test('the basic level has no badge', async () => {
  await render(<AvatarWithVerification verificationLevel="basic" />);
  expect(screen.queryByRole('img')).toBeNull();
});
