import { storageOf } from '../../app/testing/localStorage';

/** Each test file starts with an empty `localStorage`. */
Object.defineProperty(globalThis, 'localStorage', { value: storageOf(new Map()) });

Object.defineProperty(globalThis, 'window', { value: globalThis });
