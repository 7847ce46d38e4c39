import { OPTIMIZELY_FEATURE_NAMES } from '../../model/featureFlags';
import type { BuildSettings } from '../buildSettings/keys';
import { experiments } from './index';

const mockSettings: BuildSettings = {};
jest.mock('../buildSettings', () => ({
  buildSetting: (key: keyof BuildSettings) => mockSettings[key] ?? '',
}));

test('a build without the service offers to delete an account, once it knows the form for it', async () => {
  await experiments.onReady();
  const on = () =>
    Object.values(OPTIMIZELY_FEATURE_NAMES).filter((flag) => experiments.isFeatureEnabled(flag));
  expect(on()).toEqual([]);
  mockSettings.DELETE_ACCOUNT_AND_DATA_FORM_URL = 'https://www.example.com/goodbye/';
  expect(on()).toEqual(['app_delete_account_and_data']);
});
