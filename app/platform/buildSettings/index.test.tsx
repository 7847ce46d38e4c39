import type { buildSetting } from '.';

const { modules } = (globalThis as unknown as { expo: { modules: Record<string, unknown> } }).expo;
const manifest = { extra: { settings: { WEBSITE_URL: 'www.example.com' } } };

test.each([
  ['an iPhone', manifest],
  ['Android', JSON.stringify(manifest)],
])('on %s, an update that was published without settings uses those of the installed app', (_, own) => {
  modules.ExponentConstants = { manifest: own };
  const published = { id: 'later', metadata: {}, extra: { expoClient: { extra: { settings: {} } } } };
  modules.ExpoUpdates = { isEmbeddedLaunch: false, manifest: published };
  jest.isolateModules(() => {
    const settings: { buildSetting: typeof buildSetting } = require('.');
    expect(settings.buildSetting('WEBSITE_URL')).toBe('www.example.com');
  });
});
