/** Dialogs of one test must not wait for those of the test before to fade out. */
jest.mock('../../app/widgets/Dialog/useModalQueue', () => {
  const ignore = () => {};
  return { useModalQueue: (visible: boolean) => ({ visible, onShow: ignore, onDismiss: ignore }) };
});

/** For workflows that run against a sandbox: React Native's own build would send through a native module. */
jest.mock('axios', () => jest.requireActual('../../node_modules/axios/dist/node/axios.cjs'));
