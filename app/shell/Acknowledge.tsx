import { useState } from 'react';
import { useSelector } from 'react-redux';
import { AppConfig } from '../config/AppConfig';
import Border from '../design/Border';
import Spacer from '../design/Spacer';
import { Size } from '../design/tokens';
import { selectors } from '../selectors/selectors';
import Popup from '../widgets/Popup';
import { useNewRecord } from './useNewRecord';

/** A message that stays until the member has confirmed it. */
export function Acknowledge() {
  const acknowledge = useSelector(selectors.app.getAcknowledge);
  // A copy, because a logout empties the record while it is still on show.
  const [shown, setShown] = useState(acknowledge);
  const [isVisible, setIsVisible] = useState(false);

  useNewRecord(acknowledge, (dispatched) => {
    if (!dispatched.title || !dispatched.message) return;
    setShown(dispatched);
    setIsVisible(true);
  });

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
