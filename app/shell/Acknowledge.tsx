import { useState } from 'react';
import { AppConfig } from '../config/AppConfig';
import { Border } from '../design/Border';
import { Spacer } from '../design/Spacer';
import { Size } from '../design/tokens';
import { selectors } from '../selectors/selectors';
import { Popup } from '../widgets/Popup';
import { useNewRecord } from './useNewRecord';

/** Shows the message of `showPopup` over any scene, until the member has confirmed it. */
export function Acknowledge() {
  // A copy, because a logout empties the record while the popup is still open.
  const [shown, setShown] = useState({ title: '', message: '' });
  const [isVisible, setIsVisible] = useState(false);

  useNewRecord(selectors.app.getAcknowledge, (dispatched) => {
    if (!dispatched.title || !dispatched.message) return;
    setShown(dispatched);
    setIsVisible(true);
  });

  // Most runs never show a popup, so its component loads only with the first one.
  if (!shown.title) return null;

  const close = () => setIsVisible(false);
  return (
    <Popup
      hideLeftButton
      visible={isVisible}
      title={shown.title}
      description={shown.message}
      textAlign={AppConfig.isIOS ? 'center' : 'left'}
      onLeftPress={close}
      onRightPress={close}
    >
      {AppConfig.isIOS && (
        <Spacer vertical={Size.Padding.Small}>
          <Border lightGrey />
        </Spacer>
      )}
    </Popup>
  );
}
