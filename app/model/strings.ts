export const capitalize = (text: string | null | undefined) =>
  text ? text[0].toUpperCase() + text.slice(1) : '';

export const capitalizeAll = (text: string | null | undefined) =>
  (text ?? '').split(' ').map(capitalize).join(' ');

/** A text as part of an address: "Crème Brûlée!" gives "creme-brulee". */
export const slugify = (value: unknown) =>
  String(value ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9_\s-]/g, '')
    .replace(/-{2,}/g, '-')
    .replace(/^-|-$/g, '')
    .replace(/[\s_-]+/g, '-');

/** "." and ".." would walk up the path, encoded or not; no record is called so. */
export function pathValue(value: unknown) {
  const text = value ? String(value) : '';
  return text === '.' || text === '..' ? '' : encodeURIComponent(text);
}

/** Zeros in front, up to two figures unless told otherwise: 7 gives "07". */
export function pad(value: string | number, width?: number): string;
export function pad(value: string | number | null | undefined, width?: number): string | null | undefined;
export function pad(value: string | number | null | undefined, width?: number) {
  return value == null ? value : String(value).padStart(width || 2, '0');
}
