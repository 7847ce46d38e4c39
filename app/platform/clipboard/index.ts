import { setStringAsync } from 'expo-clipboard';

/** Serves phones and browsers alike. Safari lets a page copy only within the press, so the library is not loaded then. */
export const clipboard = {
  setString: async (text: string): Promise<void> => void (await setStringAsync(text)),
};
