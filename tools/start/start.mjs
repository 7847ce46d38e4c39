import { prepare, requireTypeScript } from './prepare.mjs';

prepare();
requireTypeScript('./tools/start/main.ts');
