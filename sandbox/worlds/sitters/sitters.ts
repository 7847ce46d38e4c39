import { britishSitters } from './britain';
import { couples } from './couples';
import { europeanSitters } from './europe';
import { overseasSitters } from './overseas';
import type { Sitter } from './sitter';

const files = [couples, britishSitters, europeanSitters, overseasSitters];
const longest = Math.max(...files.map(({ length }) => length));

/** From each file in turn, since the search keeps this order: neighbours there are to differ. */
export const SITTERS: readonly Sitter[] = Array.from({ length: longest }, (_, nth) =>
  files.flatMap((file) => file[nth] ?? []),
).flat();
