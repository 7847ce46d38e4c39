import { Localization } from './Localization';
import { texts } from './texts';

test.each([
  ['a count selects the variant', texts.format(texts.date.daysLeft, 0), 'no days left'],
  ['any other count selects "_"', texts.format(texts.date.daysLeft, 5), '5 days left'],
  ['without "_", a count may have no text', texts.format(texts.text.autoRenewal, 2), ''],
  [
    'a named count of zero selects no variant',
    texts.format(texts.text.monthsOfFreeMembershipText, { count: 0, name: 'Sam' }),
    'months of free membership! Keep spreading the word, Sam!',
  ],
  [
    'a known error has its own text',
    texts.format(texts.error.api, 'timeout of 15000ms exceeded'),
    'There was an error. Please check your connection.',
  ],
  [
    "an unknown key isn't looked up in the prototype",
    texts.format(texts.error.api, 'constructor'),
    'There was an error with your request: constructor',
  ],
  [
    'a list counts as separate values',
    texts.format(texts.text.occupations, ['Vet', 'Baker']),
    'Vet and Baker',
  ],
  [
    'a row must match in value and type',
    texts.format(texts.title.numberOfSittersInYears, { sits: '1', years: 1 }),
    '1 sitters / 1 year',
  ],
  [
    'the last row matches everything',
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
  ['the placeholder of a missing value becomes empty', texts.format(texts.title.guideLocation), 'Guide / '],
  ['a missing template gives no text', texts.format(undefined, 'Sam'), ''],
  ["placeholders in values aren't replaced", texts.format('%s %s', '%s', 'x'), '%s x'],
  [
    'more values than placeholders',
    texts.format(texts.popup.requestFeedback.title, 'Sam'),
    texts.popup.requestFeedback.title,
  ],
])('%s', (_, text, expected) => expect(text).toBe(expected));

test('formats numbers, money and dates for the active locale', () => {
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

  test('takes sections that its table lacks from the default locale', () => {
    expect(new Localization(tables, 'en-GB', 'fr-FR')).toMatchObject({
      toast: { a: 'à' },
      title: { b: 'b' },
    });
  });
});
