export type ShareSheet = {
  /**
   * Gives the chosen app's identifier, absent when the phone doesn't tell it. Fails when the member
   * dismisses the sheet and when sharing fails.
   */
  open(content: { subject: string; message: string; url: string }): Promise<string | undefined>;
};
