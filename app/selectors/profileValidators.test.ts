import { hasPartner, isValidIntro, isValidTitle, isValidWithChildren } from './profileValidators';

const text = (length: number) => 'x'.repeat(length);

test('an introduction needs 50 characters, a title may have 80', () => {
  expect([49, 50].map((length) => isValidIntro({ introduction: text(length) }))).toEqual([false, true]);
  expect([0, 80, 81].map((length) => isValidTitle({ title: text(length) }))).toEqual([false, true, false]);
});

test('a partner with only empty fields counts as none, and only null means that the question about children is open', () => {
  expect(hasPartner({ partner: { firstName: '', sex: null } })).toBe(false);
  expect(hasPartner({ partner: { firstName: 'Ben' } })).toBe(true);
  expect([{ withChildren: null }, { withChildren: false }, {}].map(isValidWithChildren)).toEqual([
    false,
    true,
    true,
  ]);
});
