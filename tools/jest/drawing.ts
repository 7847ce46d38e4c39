/** Shows dialogs at once. Otherwise they would wait for those of the previous test to fade out. */
jest.mock('../../app/widgets/Dialog/useModalQueue', () => {
  const ignore = () => {};
  return { useModalQueue: (visible: boolean) => ({ visible, onShow: ignore, onDismiss: ignore }) };
});

/** For workflows that use a sandbox. The build of axios for React Native would need a native module. */
jest.mock('axios', () => jest.requireActual('../../node_modules/axios/dist/node/axios.cjs'));
