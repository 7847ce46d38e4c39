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

test('the service decides a flag once, and again when the user or the service’s data have changed', async () => {
  const decide = jest.fn<boolean, []>();
  let onChange = () => {};
  const experiments = createExperiments(async (notify) => {
    onChange = notify;
    return { setUser: () => undefined, isFeatureEnabled: decide };
  });
  await experiments.onReady();
  const changes = [
    () => experiments.setUser(member),
    () => experiments.setUser({ ...member, attributes: { ...member.attributes, isStaff: true } }),
    () => onChange(),
  ];
  for (const [index, change] of changes.entries()) {
    const isOn = index % 2 === 0;
    decide.mockClear().mockReturnValue(isOn);
    change();
    const answers = [1, 2, 3].map(() => experiments.isFeatureEnabled('christmas'));
    expect([answers, decide.mock.calls.length]).toEqual([[isOn, isOn, isOn], 1]);
  }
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
