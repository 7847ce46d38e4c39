import { spawnSync } from 'node:child_process';

test('the lock file has the versions that each package requires; otherwise npm 10 installs nothing', () => {
  // On Windows npm is a script, so it needs a shell.
  const { status, stdout } = spawnSync('npm ls --all --package-lock-only', { shell: true, encoding: 'utf8' });
  const wrong = stdout.split('\n').filter((line) => / (invalid: |extraneous|UNMET DEPENDENCY)/.test(line));
  expect({ status, wrong }).toEqual({ status: 0, wrong: [] });
});
