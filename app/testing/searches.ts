import type { UnknownAction } from 'redux';
import type { ApiAction } from '../actions/actionTypes';
import type { SearchQuery } from '../model/search/query';
import type { Client, clientsForTests } from './client';

type Control = ReturnType<typeof clientsForTests>['control'];

/** Dispatches as a scene does, and waits for all that follows. */
export async function act(client: Client, ...dispatched: UnknownAction[]) {
  for (const action of dispatched) client.store.dispatch(action);
  await client.settled();
}

/** The searches that a server action has asked for, oldest first. */
export const searchesOf = (client: Client, load: () => ApiAction) =>
  client.dispatched(load).map(({ data }) => ({ type: data.searchType, ...(data.rawFilters as SearchQuery) }));

/** Lets the first requests that `action` sends wait at the server. Gives the function that lets them be answered. */
export async function answerLate(
  { client, control }: { client: Client; control: Control },
  { path, times = 1 }: { path: string; times?: number },
  action: UnknownAction,
) {
  const arrived = () =>
    control()
      .requests.entries()
      .filter((entry) => entry.path === path).length;
  const expected = arrived() + times;
  const release = control().fail({ path, effect: 'stall', times });
  client.store.dispatch(action);
  while (arrived() < expected) await new Promise(setImmediate);
  return async () => {
    release();
    await client.settled();
  };
}
