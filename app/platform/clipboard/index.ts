const load = () => import('expo-clipboard');

/** Serves phones and browsers alike. */
export const clipboard = {
  /** Safari lets a page copy only within the press: whoever first asks what to do has the library come meanwhile. */
  prepare: (): void => void load().catch(() => undefined),

  async setString(text: string): Promise<void> {
    const { setStringAsync } = await load();
    await setStringAsync(text);
  },
};
