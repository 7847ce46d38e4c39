/** Shows dialogs at once. Otherwise they would wait for those of the previous test to fade out. */
jest.mock('../../app/widgets/Dialog/useModalQueue', () => {
  const ignore = () => {};
  return { useModalQueue: (visible: boolean) => ({ visible, onShow: ignore, onDismiss: ignore }) };
});

/** Some tests send requests to a sandbox. The build of axios for React Native would need a native module for that. */
jest.mock('axios', () => jest.requireActual('../../node_modules/axios/dist/node/axios.cjs'));
