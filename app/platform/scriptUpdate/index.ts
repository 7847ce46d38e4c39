import { AppState } from 'react-native';
import type { ScriptUpdate, ScriptUpdateListener } from './types';

async function update({ onStatus, onProgress }: ScriptUpdateListener): Promise<void> {
  const updates = await import('expo-updates');
  // Updates are disabled in development builds, and in builds without `SCRIPT_UPDATES_URL`.
  if (!updates.isEnabled) return onStatus('upToDate');
  onStatus('checkingForUpdate');
  // `isRollBackToEmbedded` means that all earlier updates were withdrawn. The phone must fetch the withdrawal as
  // it fetches an update. From its next start on, the app then runs the bundle that it was built with.
  const found = await updates.checkForUpdateAsync();
  if (!found.isAvailable && !found.isRollBackToEmbedded) return onStatus('upToDate');
  onStatus('downloadingPackage');
  const { isNew, isRollBackToEmbedded } = await updates.fetchUpdateAsync();
  onProgress({ receivedBytes: 1, totalBytes: 1 });
  onStatus(isNew || isRollBackToEmbedded ? 'updateInstalled' : 'upToDate');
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
