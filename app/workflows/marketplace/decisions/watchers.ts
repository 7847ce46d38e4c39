import { followChanges } from '../../../actions/requests/serve';
import { runAfterEffect } from './afterEffects';

/** Starts listening for the end of everything that changes something at the server. */
export const watchAfterEffects = () => followChanges(() => runAfterEffect);
