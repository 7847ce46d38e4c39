import { createExperiment, getVariationForExperimentalFeature as variationFor } from './experiments';

const twoWays = createExperiment({ name: 'new_title', isABCTest: false });
const threeWays = createExperiment({ name: 'new_title', isABCTest: true });
const members = Array.from({ length: 3000 }, (_, index) => String(41000 + index));

test.each([
  [twoWays, ['control', 'variation1']],
  [threeWays, ['control', 'variation1', 'variation2']],
])('members are spread evenly over the variations of %j', (experiment, names) => {
  const share = (name: string) =>
    members.filter((userId) => variationFor({ experiment, userId, enabled: true }) === name).length;
  for (const name of names) {
    expect(Math.abs(share(name) / members.length - 1 / names.length)).toBeLessThan(0.03);
  }
  expect(names.map(share).reduce((sum, count) => sum + count)).toBe(members.length);
});

test('an experiment that is off shows its control, and an override to a variation that it lacks is ignored', () => {
  const userId = members.find(
    (id) => variationFor({ experiment: twoWays, userId: id, enabled: true }) !== 'control',
  );
  const member = { userId: String(userId), enabled: true };
  const experimentOverride = 'variation2';
  expect(variationFor({ ...member, experiment: twoWays, enabled: false, experimentOverride })).toBe(
    'control',
  );
  expect(variationFor({ ...member, experiment: threeWays, experimentOverride })).toBe('variation2');
  expect(variationFor({ ...member, experiment: twoWays, experimentOverride })).toBe('variation1');
});
