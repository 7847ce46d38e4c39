import { prepare, requireTypeScript } from '../start/prepare.mjs';

prepare();
requireTypeScript('./tools/test/journeys.ts');
