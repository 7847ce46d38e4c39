export type TemplateValue = string | number | boolean | null | undefined;
export type NamedValues = { readonly [name: string]: unknown };
export type Values = readonly unknown[] | NamedValues;

const PLACEHOLDER = /%(?:%|(?:\((\w+)\))?([sd]))/g;

/**
 * Replaces "%s" and "%d" by the values in order, "%(name)s" and "%(year)d" by named values, and "%%" by a percent sign.
 * Never fails: a missing value becomes empty, and any other "%" stays as it is.
 */
export function fillTemplate(template: string, values: Values): string {
  let next = 0;
  return template.replace(PLACEHOLDER, (placeholder, name: string | undefined, form: string | undefined) => {
    if (!form) return '%';
    if (name) return formatValue(getOwnValue(values, name), form);
    return formatValue(isList(values) ? values[next++] : undefined, form);
  });
}

function formatValue(value: unknown, form: string): string {
  if (value === null || value === undefined) return '';
  const whole = form === 'd' && value !== '' ? Math.trunc(Number(value)) : Number.NaN;
  return String(Number.isFinite(whole) ? whole : value);
}

/** Ignores inherited properties, because some keys come from the server and could be "constructor", for example. */
export function getOwnValue(record: object, key: string): unknown {
  return Object.hasOwn(record, key) ? (record as Record<string, unknown>)[key] : undefined;
}

export function isList(values: Values): values is readonly unknown[] {
  return Array.isArray(values);
}
