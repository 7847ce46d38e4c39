/*
 * Declares the one API action that loads version information, with `anything` as its `replyKind`.
 */
import { generateApiActions } from '../generateApiAction';

export const version = generateApiActions({
  getVersionInformation: ['VERSION', 'LOAD', 'version/', { replyKind: 'anything' }],
});
