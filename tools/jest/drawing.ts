/** Dialogs of one test must not wait for those of the test before to fade out. */
jest.mock('../../app/widgets/Dialog/useTurn', () => {
  const told = () => {};
  return { useTurn: (visible: boolean) => ({ visible, onShow: told, onDismiss: told }) };
});

/** For workflows that run against a sandbox: React Native's own build would send through a native module. */
jest.mock('axios', () => jest.requireActual('../../node_modules/axios/dist/node/axios.cjs'));
