/** The message of the error if the member closes the sheet. The library for phones defines it. */
export const SHARE_DISMISSED = 'User did not share';

export type ShareSheet = {
  /**
   * Resolves to the id of the chosen app, or to undefined if the phone doesn't report it. Rejects if the member closes the
   * sheet, or if sharing fails.
   */
  open(content: { subject: string; message: string; url: string }): Promise<string | undefined>;
};
