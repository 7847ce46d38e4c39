const secretName = /password|token|credential|authorization|api-?key|cookie|secret/i;

const masked = (name: string, value: unknown) => (value && secretName.test(name) ? '•••' : value);

/** What goes to the console: every value whose name tells of a secret is masked, however deep it lies. */
export const debugLine = (word: string, url: string, headers: object, data?: object) =>
  [word, url, headers, data]
    .filter((part) => part !== undefined)
    .map((part) => (typeof part === 'string' ? part : JSON.stringify(part, masked)))
    .join(' ');
