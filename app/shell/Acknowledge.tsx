import { useState } from 'react';
import { AppConfig } from '../config/AppConfig';
import { Border } from '../design/Border';
import { Spacer } from '../design/Spacer';
import { Size } from '../design/tokens';
import { selectors } from '../selectors/selectors';
import { Popup } from '../widgets/Popup';
import { useNewRecord } from './useNewRecord';

/** Draws `showPopup`: a message over whatever shows, until the member has confirmed it. */
export function Acknowledge() {
  // A copy, because a logout empties the record while it is still on show.
  const [shown, setShown] = useState({ title: '', message: '' });
  const [isVisible, setIsVisible] = useState(false);

  useNewRecord(selectors.app.getAcknowledge, (dispatched) => {
    if (!dispatched.title || !dispatched.message) return;
    setShown(dispatched);
    setIsVisible(true);
  });

  // Most runs never have one, and no start waits for its popup.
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
