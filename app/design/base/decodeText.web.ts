let field: HTMLTextAreaElement | undefined;

/** A browser has the table of names already. It is shown one reference at a time, and never any markup. */
export const decodeText = (text: string): string =>
  text.replace(/&#?\w+;/g, (reference) => {
    field ??= document.createElement('textarea');
    field.innerHTML = reference;
    // It would also read the "&copy" in "&copyright;", which phones leave alone.
    return /\w;$/.test(field.textContent) ? reference : field.textContent;
  });
