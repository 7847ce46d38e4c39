import { combineReducers } from 'redux';
import { settings } from '../actions/actions';
import { AppConfig } from '../config/AppConfig';
import { createApiReducer } from './api/root';
import { createAppReducer } from './app/root';
import { medias } from './medias';
import { hasOlderRecord, lookForOlderRecord } from './persistence/olderLayout';
import { persisted } from './persistence/persisted';
import { waitForOtherReads } from './persistence/records';
import { completePhotoMessage, type UploadedChunk } from './photoMessages';
import { createSettingsReducer } from './settings';
import type { StoreReducer } from './slice';

const combine = (noPersist: boolean) => ({
  app: createAppReducer(noPersist),
  api: createApiReducer(noPersist),
  medias,
  settings: createSettingsReducer(noPersist),
});

type Trees = ReturnType<typeof combine>;
/** The state without the reducers that callers add, such as `navigation`. */
export type OwnState = { [Key in keyof Trees]: ReturnType<Trees[Key]> };

type ExtraReducers<Extra> = { [Key in keyof Extra]: StoreReducer<Extra[Key]> };

/**
 * Records of earlier versions have drafts but no `draftsWriter`. The writer is the member whose account was stored with them.
 */
function addDraftsWriter<State extends OwnState>(restored: State): State {
  const { app, api } = restored;
  const draftsWriter = app.draftsWriter || String(api.account.details.id ?? '');
  return { ...restored, app: { ...app, draftsWriter } };
}

/** Creates the reducer of the whole store. With `noPersist` it neither reads the phone's storage nor writes to it. */
export function createRootReducer<Extra extends object = object>(
  extraReducers = {} as ExtraReducers<Extra>,
  noPersist = false,
): StoreReducer<OwnState & Extra> {
  const combined = combineReducers({ ...combine(noPersist), ...extraReducers }) as StoreReducer<
    OwnState & Extra
  >;
  const trees = noPersist
    ? combined
    : persisted('root', combined, {
        // This record contains no tree. Its presence shows that storage has the current layout.
        keeps: [],
        restore: addDraftsWriter,
        // Read last, because `initialized` becomes true with this record and must mean that every tree is restored.
        beforeReading: () => waitForOtherReads().then(lookForOlderRecord),
        isPostponed: hasOlderRecord,
      });

  return (state, action) => {
    if (AppConfig.environment.debugOutput) {
      console.log(`STORE SIZE: ${(JSON.stringify(state)?.length ?? 0) / 1024} KB`);
    }
    const isUploaded = state && action.type === settings.medias.uploadChunk.SUCCESS;
    return trees(isUploaded ? completePhotoMessage(state, action as UploadedChunk) : state, action);
  };
}
