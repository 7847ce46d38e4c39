/**
 * Turns the character references of server texts into characters. The table of names is large, so it is loaded
 * with the first text that needs it.
 */
export function decodeText(text: string): string {
  if (!/&[#\w]+;/.test(text)) {
    return text;
  }
  const { decodeHTMLStrict } = require('entities/decode') as typeof import('entities/decode');
  return decodeHTMLStrict(text);
}
