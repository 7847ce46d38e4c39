import type { UnknownAction } from 'redux';
import { getActiveFlowRoot } from '../../app/model/navigation/navigationState';
import { readStore } from '../wander/page/watch';

const flow = () => {
  const state = readStore()?.getState();
  return state && getActiveFlowRoot(state.navigation);
};

/** Runs in the page, and gives the benchmark access to the app's store. */
const remote = {
  dispatch: (action: UnknownAction) => void readStore()?.dispatch(action),
  hasStarted: () => ![undefined, 'Initializing'].includes(flow()?.flowSceneName),
  /** The keys of the scenes in the stack. */
  scenes: () => flow()?.flowScene.routes.map(({ key }) => key) ?? [],
};

export type Remote = typeof remote;
Object.assign(window, { remote });
