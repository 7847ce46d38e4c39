/*
 * Runs the preparation first, then loads the benchmark written in TypeScript.
 */
import { prepare, requireTypeScript } from '../start/prepare.mjs';

prepare();
requireTypeScript('./tools/bench/main.ts');
