// biome-ignore lint/correctness/useReactNativePlatformComponents: it is only called on iOS
import { ActionSheetIOS } from 'react-native';
import type { ActionSheet } from './types';

const [CANCEL, DESTROY] = [0, 1];

export const actionSheet: ActionSheet = {
  confirm: ({ button, cancelButton, ...appearance }) =>
    new Promise((resolve) =>
      ActionSheetIOS.showActionSheetWithOptions(
        {
          ...appearance,
          options: [cancelButton, button],
          cancelButtonIndex: CANCEL,
          destructiveButtonIndex: DESTROY,
        },
        (chosen) => resolve(chosen === DESTROY),
      ),
    ),
};
