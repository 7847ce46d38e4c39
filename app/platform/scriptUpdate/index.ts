import { AppState } from 'react-native';
import type { ScriptUpdate, ScriptUpdateListener } from './types';

async function update({ onStatus, onProgress }: ScriptUpdateListener): Promise<void> {
  const updates = await import('expo-updates');
  // Updates are disabled in development builds, and in builds without `SCRIPT_UPDATES_URL`.
  if (!updates.isEnabled) return onStatus('upToDate');
  onStatus('checkingForUpdate');
  const { isAvailable } = await updates.checkForUpdateAsync();
  if (!isAvailable) return onStatus('upToDate');
  onStatus('downloadingPackage');
  const { isNew } = await updates.fetchUpdateAsync();
  onProgress({ receivedBytes: 1, totalBytes: 1 });
  onStatus(isNew ? 'updateInstalled' : 'upToDate');
}

export const scriptUpdate: ScriptUpdate = {
  start(listener) {
    let isRunning = false;
    const checkNow = async () => {
      if (isRunning) return;
      isRunning = true;
      await update(listener).catch(() => listener.onStatus('unknownError'));
      isRunning = false;
    };
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') checkNow();
    });
    checkNow();
    return () => subscription.remove();
  },
};
