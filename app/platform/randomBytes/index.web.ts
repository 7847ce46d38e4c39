export const randomBytes = (length = 32) => crypto.getRandomValues(new Uint8Array(length));
