import { runAfterChanges } from '../../../actions/requests/handleAction';
import { runAfterEffect } from './afterEffects';

/** Starts listening for the end of everything that changes something at the server. */
export const watchAfterEffects = () => runAfterChanges(() => runAfterEffect);
