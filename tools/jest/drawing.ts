jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

/** Dialogs of one test must not wait for those of the test before to fade out. */
jest.mock('../../app/widgets/Dialog/useTurn', () => ({ useTurn: (visible: boolean) => visible }));
