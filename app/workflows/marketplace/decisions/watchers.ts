import { runAfterChanges } from '../../../actions/requests/handleAction';
import { runAfterEffect } from './afterEffects';

/** Runs the after-effects of every change when it has ended. */
export const watchAfterEffects = () => runAfterChanges(() => runAfterEffect);
