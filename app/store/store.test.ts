import { legacy_createStore as createStore } from 'redux';
import { actions, actionsSettings, settings } from '../actions/actions';
import { createRootReducer } from './root';

const { app } = actionsSettings;

const start = () => createStore(createRootReducer({}, true));

test('a logout removes all data of the member, and keeps settings of the phone, plans and countries', () => {
  const store = start();
  const before = store.getState();
  store.dispatch({ type: settings.session.create.SUCCESS, data: { token: 'a' } });
  store.dispatch({ type: settings.account.load.SUCCESS, data: { id: 1, settings: { firstName: 'Ada' } } });
  store.dispatch({ type: settings.plans.load.SUCCESS, data: [{ id: 3 }] });
  store.dispatch({ type: settings.places.loadCountries.SUCCESS, data: [{ slug: 'france' }] });
  store.dispatch(actions.app.settings.introViewed());
  store.dispatch(actions.app.showToastMessage({ data: { message: 'Saved' } }));
  store.dispatch(actions.app.sitter.updateFeedback({ data: { assignmentId: '5', rating: 4 } }));
  store.dispatch(actions.app.logout());

  const after = store.getState();
  expect(after.api).toEqual({
    ...before.api,
    plans: [expect.objectContaining({ id: 3 })],
    places: { countries: [{ slug: 'france' }] },
  });
  expect(after.settings).toEqual({ ...before.settings, introShown: true });
  expect(after.app.app).toEqual({ ...before.app.app, initialized: true });
  expect(after.app.sitter).toEqual(before.app.sitter);
});

test('an action without a handler returns the same state object', () => {
  const store = start();
  const before = store.getState();
  store.dispatch({ type: 'nobody' });
  expect(store.getState()).toBe(before);
});

test('a repeated toast gets a new time, and only errors that nothing else handles are counted', () => {
  const store = start();
  const toast = actions.app.showToastMessage({ data: { message: 'Saved' } });
  const times = [1, 2, 3].map(() => {
    store.dispatch(toast);
    return store.getState().app.app.toast.time;
  });
  expect(new Set(times).size).toBe(3);

  store.dispatch({ type: settings.plans.load.ERROR, error: 'Network Error' });
  store.dispatch({ type: settings.plans.load.FAILURE, statusCode: 500 });
  store.dispatch({ type: app.getLocation.ERROR, suppressError: true });
  store.dispatch({ type: app.validateSession.ERROR });
  expect(store.getState().app.app.error).toEqual({ count: 1, type: 'api', message: 'Network Error' });
  store.dispatch({ type: app.offlineValidateSession.ERROR });
  expect(store.getState().app.app.error).toEqual({ count: 2, type: 'api', message: null });
});

test('the last chunk of an upload turns the local photo into the stored one, and earlier chunks change nothing', () => {
  const store = start();
  const photo = { publicId: 'file-1', uploading: true, source: 'data:' };
  const message = {
    id: 'file-1',
    type: 'message-photo',
    recipientId: 'ada',
    uploading: true,
    photo,
  } as const;
  store.dispatch(
    actions.app.sendMessagePhoto({
      data: { fileId: 'file-1', filePath: '', contactType: 'owner', ownerId: 'ada', sitterId: 'me' },
    }),
  );
  store.dispatch(actions.app.sitter.createConversation({ data: message }));
  store.dispatch(actions.app.sitter.createConversation({ data: { id: 'later', recipientId: 'ada' } }));

  const uploaded = (progress: number, fileId = 'file-1') => ({
    type: settings.medias.uploadChunk.SUCCESS,
    data: { file_id: fileId, progress, file: { file: 'https://images/x/media/7/photo' } },
  });
  const before = store.getState();
  store.dispatch(uploaded(0.5));
  store.dispatch(uploaded(1, 'unknown'));
  expect(store.getState()).toBe(before);

  const { uploadChunk } = settings.medias;
  store.dispatch({ ...uploaded(1), apiAction: uploadChunk, actionKey: 'upload' });
  expect(store.getState().api.status.upload.CREATE.status).toBe('SUCCESS');
  const [later, sent] = store.getState().api.sitter.conversations.ada.results;
  expect(later).toBe(before.api.sitter.conversations.ada.results[0]);
  expect(sent).toEqual({ ...message, photo: { publicId: 'media/7/photo', uploading: false } });
});
