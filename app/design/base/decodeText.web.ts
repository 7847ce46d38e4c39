let field: HTMLTextAreaElement | undefined;

/**
 * Lets the browser decode the character references, because it already has the table of names. `innerHTML` gets a
 * single reference at a time, and never any markup.
 */
export const decodeText = (text: string): string =>
  text.replace(/&#?\w+;/g, (reference) => {
    field ??= document.createElement('textarea');
    field.innerHTML = reference;
    // The browser would also decode the "&copy" in "&copyright;". Phones leave such a text alone, so this does too.
    return /\w;$/.test(field.textContent) ? reference : field.textContent;
  });
