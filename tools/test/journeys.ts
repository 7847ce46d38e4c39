import { spawnSync } from 'node:child_process';
import { stop } from '../start/settings';
import { appClient, buildIfOutdated, galleryClient } from './clients';

/** `npm run journeys -- e2e/owner/sits.spec.ts`: runs these journeys, or all, with a client of the current code. */
async function main() {
  const named = process.argv.slice(2);
  await buildIfOutdated(appClient);
  const leavesGalleryOut =
    named.some((name) => /e2e/.test(name)) && !named.some((name) => /gallery/.test(name));
  if (!leavesGalleryOut) await buildIfOutdated(galleryClient);
  const { status } = spawnSync(
    process.execPath,
    ['node_modules/@playwright/test/cli.js', 'test', '--config', 'e2e/playwright.config.ts', ...named],
    { stdio: 'inherit' },
  );
  process.exitCode = status ?? 1;
}

main().catch((error: Error) => stop(error.message));
