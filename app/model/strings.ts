export const capitalize = (text: string | null | undefined) =>
  text ? text[0].toUpperCase() + text.slice(1) : '';

export const capitalizeAll = (text: string | null | undefined) =>
  (text ?? '').split(' ').map(capitalize).join(' ');

/** A text as part of a URL: "Crème Brûlée!" gives "creme-brulee". */
export const slugify = (value: unknown) =>
  String(value ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9_\s-]/g, '')
    .replace(/-{2,}/g, '-')
    .replace(/^-|-$/g, '')
    .replace(/[\s_-]+/g, '-');

/**
 * A value as a segment of a URL. "." and ".." would lead to another path, even if encoded, and no
 * record has such an id.
 */
export function pathValue(value: unknown) {
  const text = value ? String(value) : '';
  return text === '.' || text === '..' ? '' : encodeURIComponent(text);
}

/** Adds zeros in front, up to two digits by default: 7 gives "07". */
export function pad(value: string | number, width?: number): string;
export function pad(value: string | number | null | undefined, width?: number): string | null | undefined;
export function pad(value: string | number | null | undefined, width?: number) {
  return value == null ? value : String(value).padStart(width || 2, '0');
}
