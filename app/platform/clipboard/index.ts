const load = () => import('expo-clipboard');

/** For phones and browsers. */
export const clipboard = {
  /**
   * Loads the library. Call this when a sheet that offers copying opens: Safari allows copying only during a user gesture,
   * so the library must be loaded before the press.
   */
  prepare: (): void => void load().catch(() => undefined),

  async setString(text: string): Promise<void> {
    const { setStringAsync } = await load();
    await setStringAsync(text);
  },
};
