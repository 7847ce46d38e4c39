import { Localization } from './Localization';
import { texts } from './texts';

test.each([
  ['a count picks the variant', texts.format(texts.date.daysLeft, 0), 'no days left'],
  ['every other count takes "_"', texts.format(texts.date.daysLeft, 5), '5 days left'],
  ['a choice without "_" may have no text', texts.format(texts.text.autoRenewal, 2), ''],
  [
    'a named count of zero selects nothing',
    texts.format(texts.text.monthsOfFreeMembershipText, { count: 0, name: 'Sam' }),
    'months of free membership! Keep spreading the word, Sam!',
  ],
  [
    'a known error has its own text',
    texts.format(texts.error.api, 'timeout of 15000ms exceeded'),
    'There was an error. Please check your connection.',
  ],
  [
    "a server's word is never taken from the prototype",
    texts.format(texts.error.api, 'constructor'),
    'There was an error with your request: constructor',
  ],
  ['one list spreads like values', texts.format(texts.text.occupations, ['Vet', 'Baker']), 'Vet and Baker'],
  [
    'a row fits by value and type',
    texts.format(texts.title.numberOfSittersInYears, { sits: '1', years: 1 }),
    '1 sitters / 1 year',
  ],
  [
    'the last row fits all',
    texts.format(texts.title.numberOfSitsInYears, { sits: 4, years: 2 }),
    '4 sits in 2 years',
  ],
  [
    'a doubled percent sign',
    texts.format(texts.scene.account.checkout.promoCode.discount, 25),
    '25% discount applied',
  ],
  [
    'a plain percent sign stays',
    texts.format(texts.scene.account.checkout.promoCode.free),
    '100% discount applied',
  ],
  ['a missing value leaves its place empty', texts.format(texts.title.guideLocation), 'Guide / '],
  ['a missing template gives no text', texts.format(undefined, 'Sam'), ''],
  ['values hold no placeholders', texts.format('%s %s', '%s', 'x'), '%s x'],
  [
    'more values than places',
    texts.format(texts.popup.requestFeedback.title, 'Sam'),
    texts.popup.requestFeedback.title,
  ],
])('%s', (_, text, expected) => expect(text).toBe(expected));

test('writes numbers, money and dates as the active locale does', () => {
  expect(texts.format(1234.5)).toBe('1,234.5');
  expect(texts.formatCurrency(89)).toBe('£89.00');
  expect(texts.formatCurrency(89, { currency: 'EUR' })).toBe('€89.00');
  expect(texts.formatDate(new Date(2026, 2, 7), { month: 'long' })).toBe('March');
});

describe('the locale', () => {
  const tables = { 'en-GB': { toast: { a: 'a' }, title: { b: 'b' } }, fr: { toast: { a: 'à' } } };

  test.each([
    ['en_US', 'en-GB', 'en', 'US'],
    ['fr_CA', 'fr', 'fr', 'CA'],
    ['zh-Hant-TW', 'en-GB', 'zh', 'Hant'],
    ['fr', 'fr', 'fr', undefined],
    [undefined, 'en-GB', undefined, undefined],
  ])('of the device %s activates %s', (deviceLocale, active, language, region) => {
    const localization = new Localization(tables, 'en-GB', deviceLocale);
    expect(localization).toMatchObject({ activeLocale: active, activeLocaleCountry: 'GB' });
    expect(localization.systemLanguage).toBe(language);
    expect(localization.systemRegion).toBe(region);
  });

  test('takes the sections that its table lacks from the default', () => {
    expect(new Localization(tables, 'en-GB', 'fr-FR')).toMatchObject({
      toast: { a: 'à' },
      title: { b: 'b' },
    });
  });
});
