import { combineReducers } from 'redux';
import { settings } from '../actions/actions';
import { AppConfig } from '../config/AppConfig';
import { createApiReducer } from './api/root';
import { createAppReducer } from './app/root';
import { medias } from './medias';
import { hasOlderRecord, lookForOlderRecord } from './persistence/olderLayout';
import { persisted } from './persistence/persisted';
import { waitForOtherReads } from './persistence/records';
import { completePhotoMessage, type UploadedPiece } from './photoMessages';
import { createSettingsReducer } from './settings';
import type { StoreReducer } from './slice';

const combine = (noPersist: boolean) => ({
  app: createAppReducer(noPersist),
  api: createApiReducer(noPersist),
  medias,
  settings: createSettingsReducer(noPersist),
});

type Trees = ReturnType<typeof combine>;
/** The trees that are always there. */
export type OwnState = { [Key in keyof Trees]: ReturnType<Trees[Key]> };

type ExtraReducers<Extra> = { [Key in keyof Extra]: StoreReducer<Extra[Key]> };

/** Records of earlier versions don't tell who has written what they hold: the member whose account is among them. */
function addDraftsWriter<State extends OwnState>(restored: State): State {
  const { app, api } = restored;
  const draftsWriter = app.draftsWriter || String(api.account.details.id ?? '');
  return { ...restored, app: { ...app, draftsWriter } };
}

/** The whole store. `noPersist` builds it without stored records: nothing is read back or written. */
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
        // Its record holds no tree: its presence marks the present layout of the storage.
        keeps: [],
        restore: addDraftsWriter,
        // Read last, so that `initialized` speaks for every tree.
        beforeReading: () => waitForOtherReads().then(lookForOlderRecord),
        isPostponed: hasOlderRecord,
      });

  return (state, action) => {
    if (AppConfig.environment.debugOutput) {
      console.log(`STORE SIZE: ${(JSON.stringify(state)?.length ?? 0) / 1024} KB`);
    }
    const isUploaded = state && action.type === settings.medias.uploadChunk.SUCCESS;
    return trees(isUploaded ? completePhotoMessage(state, action as UploadedPiece) : state, action);
  };
}
