const secretName = /password|token|credential|authorization|api-?key|cookie|secret/i;

const maskSecret = (name: string, value: unknown) => (value && secretName.test(name) ? '•••' : value);

/** A request as one line for the console. Secrets are recognised by their names and masked, also in nested objects. */
export const debugLine = (label: string, url: string, headers: object, data?: object) =>
  [label, url, headers, data]
    .filter((part) => part !== undefined)
    .map((part) => (typeof part === 'string' ? part : JSON.stringify(part, maskSecret)))
    .join(' ');
