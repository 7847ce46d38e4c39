import { OPTIMIZELY_FEATURE_NAMES } from '../../model/featureFlags';
import type { BuildSettings } from '../buildSettings/keys';
import { experiments } from './index';

const mockSettings: BuildSettings = {};
jest.mock('../buildSettings', () => ({
  buildSetting: (key: keyof BuildSettings) => mockSettings[key] ?? '',
}));

test('without the flag service, only account deletion is on, and only if its form is configured', async () => {
  await experiments.onReady();
  const enabledFlags = () =>
    Object.values(OPTIMIZELY_FEATURE_NAMES).filter((flag) => experiments.isFeatureEnabled(flag));
  expect(enabledFlags()).toEqual([]);
  mockSettings.DELETE_ACCOUNT_AND_DATA_FORM_URL = 'https://www.example.com/goodbye/';
  // Decisions are remembered until the user or the service's data change.
  experiments.setUser({ id: '7', attributes: {} });
  expect(enabledFlags()).toEqual(['app_delete_account_and_data']);
});
