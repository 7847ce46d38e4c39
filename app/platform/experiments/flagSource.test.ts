import { createExperiments, type FlagSource } from './flagSource';

const member = { id: '7', attributes: { platform: 'ios', isStaff: false } };

test('flags are off until the service is ready, which then gets the user that was set before', async () => {
  const setUser = jest.fn();
  let finish: (source: FlagSource) => void = () => undefined;
  const experiments = createExperiments(() => new Promise((resolve) => (finish = resolve)));
  const onChange = jest.fn();
  experiments.subscribe(onChange);

  experiments.setUser(member);
  expect([experiments.isReady(), experiments.isFeatureEnabled('christmas')]).toEqual([false, false]);

  finish({ setUser, isFeatureEnabled: (flag) => flag === 'christmas' });
  await experiments.onReady();
  expect([experiments.isReady(), experiments.isFeatureEnabled('christmas')]).toEqual([true, true]);
  expect(onChange).toHaveBeenCalledTimes(1);

  experiments.setUser({ ...member });
  expect(setUser.mock.calls).toEqual([[member]]);
});

test.each([
  ['that has no data', async () => ({ setUser: () => undefined, isFeatureEnabled: () => undefined })],
  ["that can't be reached", () => Promise.reject(new Error('no network'))],
])('with a service %s, the flags are ready and take their fallback', async (_, load) => {
  const experiments = createExperiments(load);
  await experiments.onReady();
  expect([experiments.isReady(), experiments.isFeatureEnabled('christmas')]).toEqual([true, false]);
  expect(experiments.isFeatureEnabled('sign_in', true)).toBe(true);
});
