import { cpSync, mkdirSync, rmSync, symlinkSync } from 'node:fs';
import { resolve } from 'node:path';

const NEEDED = [
  ...['package.json', 'app.config.ts', 'androidCode.ts', 'tsconfig.json'],
  ...['app/config/ApiConfig.ts', 'app/platform/buildSettings', 'app/assets/generated/app'],
];

/** Copies the files from which Expo generates the native projects. Replaces the folder of the previous run. */
export function copyConfiguration(folder: string) {
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const path of NEEDED) cpSync(path, `${folder}/${path}`, { recursive: true });
  symlinkSync(resolve('node_modules'), `${folder}/node_modules`, 'junction');
}
