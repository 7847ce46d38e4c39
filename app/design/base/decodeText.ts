/**
 * Decodes the HTML character references in texts from the server, such as "&eacute;". The table of names is large, so
 * it is only loaded with the first text that needs it.
 */
export function decodeText(text: string): string {
  if (!/&[#\w]+;/.test(text)) {
    return text;
  }
  const { decodeHTMLStrict } = require('entities/decode') as typeof import('entities/decode');
  return decodeHTMLStrict(text);
}
