import { britishSitters } from './britain';
import { couples } from './couples';
import { europeanSitters } from './europe';
import { overseasSitters } from './overseas';
import type { Sitter } from './sitter';

export const SITTERS: readonly Sitter[] = [
  ...couples,
  ...britishSitters,
  ...europeanSitters,
  ...overseasSitters,
];
