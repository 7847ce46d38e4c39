import type { UpdateCheckResult, UpdateFetchResult } from 'expo-updates';
import * as updates from 'expo-updates';
import { scriptUpdate } from '.';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
}));

test.each([
  ['updateInstalled', 'an update is available', { isAvailable: true }, { isNew: true }],
  [
    'updateInstalled',
    'the running update was withdrawn',
    { isRollBackToEmbedded: true },
    { isRollBackToEmbedded: true },
  ],
  ['upToDate', 'there is neither', {}, {}],
])('ends as "%s" if %s', async (status, _, found, fetched) => {
  jest.mocked(updates.checkForUpdateAsync).mockResolvedValue(found as UpdateCheckResult);
  jest.mocked(updates.fetchUpdateAsync).mockResolvedValue(fetched as UpdateFetchResult);
  const ended = new Promise((resolve) => {
    const onStatus = (now: string) => /upToDate|updateInstalled|Error/.test(now) && resolve(now);
    scriptUpdate.start({ onStatus, onProgress: () => undefined });
  });
  expect(await ended).toBe(status);
});
