/** The message of the failure when the member closes the sheet, as the phones' library words it. */
export const SHARE_DISMISSED = 'User did not share';

export type ShareSheet = {
  /**
   * Gives the chosen app's identifier, absent when the phone doesn't tell it. Fails when the member
   * dismisses the sheet and when sharing fails.
   */
  open(content: { subject: string; message: string; url: string }): Promise<string | undefined>;
};
