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
export const pathValue = (value: unknown) =>
  value && value !== '.' && value !== '..' ? encodeURIComponent(String(value)) : '';
