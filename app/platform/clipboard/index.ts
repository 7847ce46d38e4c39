/** Serves phones and browsers alike. */
export const clipboard = {
  async setString(text: string): Promise<void> {
    const { setStringAsync } = await import('expo-clipboard');
    await setStringAsync(text);
  },
};
