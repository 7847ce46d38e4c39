import { countryISOToCurrency } from './currencies';
import {
  fillTemplate,
  getOwnValue,
  isList,
  type NamedValues,
  type TemplateValue,
  type Values,
} from './fillTemplate';

/** Variants of one text by a count or another selector. "_" is used for all other values. */
export type Choice = { readonly [selector: string]: string };

/**
 * Variants of one text by several named values. Each row has a cell for each key, where null matches any value, and then
 * the text.
 */
export type RowTable = {
  readonly keys: readonly string[];
  readonly values: readonly (readonly (string | number | null)[])[];
};

export type Template = string | Choice | RowTable | null | undefined;

type TextValues = readonly TemplateValue[] | readonly [readonly TemplateValue[]] | readonly [NamedValues];
type TextsTable = { readonly [section: string]: object };

/** Holds the tables of texts by locale. Formats texts, numbers, money and dates for the active locale. */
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

  /** Returns the available locale that fits best: for "en-US" that is "en-US", otherwise "en", otherwise the default. */
  getAvailableLocaleString(locale: string | undefined): string {
    if (!locale) return this.defaultLocale;
    if (Object.hasOwn(this.availableLocalizations, locale)) return locale;
    const end = locale.lastIndexOf('-');
    return end < 0 ? this.defaultLocale : this.getAvailableLocaleString(locale.slice(0, end));
  }

  getCountryCode(locale: string) {
    return countryOf(this.activeLocale || locale) ?? countryOf(this.defaultLocale);
  }

  /** Copies the sections of the active table to this object, so that they can be read as `texts.toast` or `texts.popup`. */
  translate() {
    const fallback =
      this.activeLocale === this.defaultLocale ? undefined : this.availableLocalizations[this.defaultLocale];
    Object.assign(this, fallback, this.availableLocalizations[this.activeLocale]);
  }

  /** Fills the placeholders of a text. If it has variants, the first value or the named `count` selects one. */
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
    // A named `count` of 0 selects no variant, but a 0 as the first value does.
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
   * Not for dates that members read: use `formatDay`. In regions that have changed their time zone for good, `Intl` may
   * show an old date as the day before.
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
