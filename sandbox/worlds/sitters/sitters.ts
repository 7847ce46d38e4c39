import { britishSitters } from './britain';
import { couples } from './couples';
import { europeanSitters } from './europe';
import { overseasSitters } from './overseas';
import type { Sitter } from './sitter';

const files = [couples, britishSitters, europeanSitters, overseasSitters];
const longest = Math.max(...files.map(({ length }) => length));

/** Takes one sitter from each file in turn. The search has the same order, so sitters next to each other there differ. */
export const SITTERS: readonly Sitter[] = Array.from({ length: longest }, (_, nth) =>
  files.flatMap((file) => file[nth] ?? []),
).flat();
