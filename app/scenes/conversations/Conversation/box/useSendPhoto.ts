import { actions } from '../../../../actions/actions';
import { AppConfig } from '../../../../config/AppConfig';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import type { Conversation } from '../../../../model/conversations';
import { generateLocalId } from '../../../../model/localMessages';
import { crashReporter } from '../../../../platform/crashReporter';
import { imagePicker } from '../../../../platform/imagePicker';

/** Lets the member choose or take a photo, and sends it. */
export function useSendPhoto(conversation: Conversation, onSent: () => void) {
  const dispatch = useAppDispatch();
  return async (source: keyof typeof imagePicker) => {
    const { assets, errorCode, errorMessage } = await imagePicker[source]({ quality: 0.3 });
    if (errorCode) {
      if (AppConfig.environment.debugOutput) console.log('ImagePicker Error: ', errorCode);
      crashReporter.captureMessage(
        `Image Picker Error - errorCode: ${errorCode} - errorMessage: ${errorMessage}`,
      );
    } else if (assets?.length) {
      const { uri: filePath, fileName, fileSize, height, width } = assets[0];
      const file = { fileId: generateLocalId(), filePath, fileName, fileSize, height, width };
      dispatch(actions.app.sendMessagePhoto({ data: { ...conversation, ...file } }));
      onSent();
    }
  };
}
