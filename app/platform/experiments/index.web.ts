import { sandbox } from '../sandbox';
import { createExperiments } from './flagSource';

export const experiments = createExperiments(async () => {
  const flags = await sandbox.read<Record<string, unknown>>('flags');
  return { setUser: () => undefined, isFeatureEnabled: (flag) => flags[flag] === true };
});
