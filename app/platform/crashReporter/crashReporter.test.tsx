jest.mock('../buildSettings', () => ({
  buildSetting: (name: string) => (name === 'SENTRY_DSN' ? 'https://key@reports.example.com/1' : ''),
}));

test('a report lists requests without their query strings, which reveal locations and searches', async () => {
  // The library starts an interval that never ends.
  const timer = jest.spyOn(globalThis, 'setInterval').mockImplementation();
  const { addBreadcrumb, flush } = require('@sentry/react-native') as typeof import('@sentry/react-native');
  const { crashReporter } = require('.') as typeof import('.');
  timer.mockRestore();
  const send = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  crashReporter.start('production');
  const url = 'https://www.example.com/api/v3/search/?near=51.5007,-0.1246&town=Ludlow#map';
  addBreadcrumb({ type: 'http', category: 'xhr', data: { method: 'GET', url, status_code: 500 } });
  addBreadcrumb({ category: 'navigation', message: 'Home' });
  crashReporter.captureException(new Error('Ouch'));
  await flush();
  const report = String(send.mock.lastCall?.[1]?.body);
  expect(report).toContain('"message":"Home"');
  expect(report).toContain('"url":"https://www.example.com/api/v3/search/","status_code":500');
  expect(report).not.toMatch(/51\.5|Ludlow/);
});
