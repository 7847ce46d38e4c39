import { spawnSync } from 'node:child_process';

test('each package finds the versions that it asks for, or npm 10 installs nothing at all', () => {
  // On Windows npm is a script, which only a shell starts.
  const { status, stdout } = spawnSync('npm ls --all --package-lock-only', { shell: true, encoding: 'utf8' });
  const wrong = stdout.split('\n').filter((line) => / (invalid: |extraneous|UNMET DEPENDENCY)/.test(line));
  expect({ status, wrong }).toEqual({ status: 0, wrong: [] });
});
