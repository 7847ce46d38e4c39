import { countryISOToCurrency } from './currencies';
import {
  fillTemplate,
  getOwnValue,
  isList,
  type NamedValues,
  type TemplateValue,
  type Values,
} from './fillTemplate';

/** Variants of one text by a count (or another selector); "_" stands for every other. */
export type Choice = { readonly [selector: string]: string };

/** Variants by several named numbers: each row holds a cell for every key (null fits all), then its text. */
export type RowTable = {
  readonly keys: readonly string[];
  readonly values: readonly (readonly (string | number | null)[])[];
};

export type Template = string | Choice | RowTable | null | undefined;

type TextValues = readonly TemplateValue[] | readonly [readonly TemplateValue[]] | readonly [NamedValues];
type TextsTable = { readonly [section: string]: object };

/** Holds the texts tables by locale and writes texts, numbers, money and dates the way the active locale does. */
export class Localization {
  activeLocale = '';
  activeLocaleCountry: string | undefined;
  systemLocale: string | undefined;
  systemLanguage: string | undefined;
  systemRegion: string | undefined;
  availableLocales: string[] | undefined;

  constructor(
    readonly availableLocalizations: { readonly [locale: string]: TextsTable },
    readonly defaultLocale: string,
    private readonly deviceLocale: string | undefined,
  ) {
    this.setSystemLocale();
    this.setLocale(this.getSystemLocale());
  }

  setSystemLocale() {
    this.systemLocale = this.deviceLocale?.replaceAll('_', '-') || undefined;
    [this.systemLanguage, this.systemRegion] = this.systemLocale?.split('-') ?? [];
  }

  getSystemLocale() {
    return this.systemLocale;
  }

  setLocale(locale: string | undefined) {
    this.activeLocale = this.getAvailableLocaleString(locale);
    this.activeLocaleCountry = this.getCountryCode(this.activeLocale);
    this.translate();
  }

  getActiveLocale() {
    return this.activeLocale;
  }

  getAvailableLocales() {
    this.availableLocales ??= Object.keys(this.availableLocalizations);
    return this.availableLocales;
  }

  /** The registered locale that fits best: "en-US" takes "en-US", then "en", then the default. */
  getAvailableLocaleString(locale: string | undefined): string {
    if (!locale) return this.defaultLocale;
    if (Object.hasOwn(this.availableLocalizations, locale)) return locale;
    const end = locale.lastIndexOf('-');
    return end < 0 ? this.defaultLocale : this.getAvailableLocaleString(locale.slice(0, end));
  }

  getCountryCode(locale: string) {
    return countryOf(this.activeLocale || locale) ?? countryOf(this.defaultLocale);
  }

  /** Makes every section of the active table a member of this object: `texts.toast`, `texts.popup`. */
  translate() {
    const fallback =
      this.activeLocale === this.defaultLocale ? undefined : this.availableLocalizations[this.defaultLocale];
    Object.assign(this, fallback, this.availableLocalizations[this.activeLocale]);
  }

  /** The text with its places filled, in the variant that the first value (or the `count`) selects. */
  format(date: Date, options?: Intl.DateTimeFormatOptions): string;
  format(number: number, options?: Intl.NumberFormatOptions): string;
  format(template: Template, ...values: TextValues): string;
  format(value: Template | Date | number, ...rest: readonly unknown[]): string {
    const [first] = rest;
    const values = typeof first === 'object' && first ? (first as Values) : rest;
    const options = isList(values) ? undefined : values;
    if (value instanceof Date) return this.formatDate(value, options);
    if (typeof value === 'number') return value === 0 ? '0' : this.formatNumber(value, options);
    const template = typeof value === 'object' && value ? this.multipleSelector(value, values) : value;
    return fillTemplate(template ?? '', values);
  }

  multipleSelector(variants: Choice | RowTable, values: Values) {
    if (isRowTable(variants)) {
      const row = variants.values.find((cells) =>
        variants.keys.every(
          (key, index) => cells[index] === null || cells[index] === getOwnValue(values, key),
        ),
      );
      return row ? String(row.at(-1)) : null;
    }
    // A count of zero selects nothing; a zero given by position does.
    const selector = isList(values) ? values[0] : getOwnValue(values, 'count') || undefined;
    const isSelector = typeof selector === 'string' || typeof selector === 'number';
    const variant = isSelector ? getOwnValue(variants, String(selector)) : undefined;
    return (variant ?? getOwnValue(variants, '_')) as string | undefined;
  }

  formatNumber(number: number, options?: Intl.NumberFormatOptions) {
    return new Intl.NumberFormat(this.activeLocale, options).format(number);
  }

  formatCurrency(amount: number, options?: Intl.NumberFormatOptions) {
    const country = this.activeLocaleCountry?.toUpperCase() ?? '';
    const currency = options?.currency ?? countryISOToCurrency[country]?.code;
    return this.formatNumber(amount, { ...options, style: 'currency', currency });
  }

  /**
   * Members read dates by `formatDay`: where clocks were moved for good since, a phone's own formatter, which is asked
   * here, tells an old midnight as the day before.
   */
  formatDate(date: Date, options?: Intl.DateTimeFormatOptions) {
    return new Intl.DateTimeFormat(this.activeLocale, options).format(date);
  }

  readonly f = this.format;
  readonly n = this.formatNumber;
  readonly number = this.formatNumber;
  readonly c = this.formatCurrency;
  readonly currency = this.formatCurrency;
  readonly d = this.formatDate;
}

function countryOf(locale: string) {
  const parts = locale.split('-');
  return parts.length === 2 ? parts[1] : undefined;
}

function isRowTable(variants: Choice | RowTable): variants is RowTable {
  return Array.isArray(variants.keys) && Array.isArray(variants.values);
}
