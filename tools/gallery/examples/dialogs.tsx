import { type ComponentType, type ReactElement, useState } from 'react';
import { TextInput, View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Button } from '../../../app/design/Button';
import { Spacer } from '../../../app/design/Spacer';
import { useConfirmation } from '../../../app/hooks/useConfirmation';
import { images } from '../../../app/texts/assets';
import { texts } from '../../../app/texts/texts';
import { ActionModal } from '../../../app/widgets/ActionModal';
import { ConfirmationModal } from '../../../app/widgets/ConfirmationModal';
import { type ConfirmationPopupProps, confirmationPopup } from '../../../app/widgets/ConfirmationPopup';
import { DestructiveChoice } from '../../../app/widgets/DestructiveChoice';
import { NoData } from '../../../app/widgets/NoData';
import { Popup, type PopupProps } from '../../../app/widgets/Popup';
import { RequestFeedbackModal } from '../../../app/widgets/RequestFeedbackModal';
import { RequestReviewModal } from '../../../app/widgets/RequestReviewModal';
import { UnconfirmApplicationPopup } from '../../../app/widgets/UnconfirmApplicationPopup';
import { OwnerInviteWithoutConfirmedListingModal } from '../../../app/widgets/WithoutConfirmedListingModal';
import { long } from './texts';
import type { Examples } from './types';

/** A button that opens the dialog. */
function Opener({ children }: { children: (visible: boolean, close: () => void) => ReactElement }) {
  const [visible, setVisible] = useState(false);
  return (
    <Spacer horizontal={24}>
      <Button secondary primaryColor text="Open" onPress={() => setVisible(true)} />
      {children(visible, () => setVisible(false))}
    </Spacer>
  );
}

const popup = (props: PopupProps) => (
  <Opener>
    {(visible, close) => (
      <Popup
        title="No longer need this message?"
        description="Click ‘OK’ to archive this message and we’ll store it safely away in your archive."
        visible={visible}
        onLeftPress={close}
        onRightPress={close}
        onClosePress={close}
        {...props}
      />
    )}
  </Opener>
);

/** Opens a second question after the first one, as some flows do. */
function Questions() {
  const [step, setStep] = useState(0);
  const next = () => setStep((step + 1) % 3);
  return (
    <Spacer horizontal={24}>
      <Button secondary primaryColor text="Open" onPress={next} />
      <Popup title="Second question" visible={step === 2} onLeftPress={next} onRightPress={next} />
      <Popup title="First question" visible={step === 1} onLeftPress={next} onRightPress={next} />
    </Spacer>
  );
}

/** Counts how often the member has confirmed. */
function Confirming({ Question }: { Question: ComponentType<ConfirmationPopupProps> }) {
  const [count, setCount] = useState(0);
  const { ask, popup } = useConfirmation(() => setCount((before) => before + 1));
  return (
    <Spacer horizontal={24}>
      <Button secondary primaryColor text="Open" onPress={ask} />
      <Body small darkGrey>{`Confirmed: ${count}`}</Body>
      <Question {...popup} values={['Ann']} />
    </Spacer>
  );
}

const DeleteChoice: typeof UnconfirmApplicationPopup = (props) => (
  <DestructiveChoice question="deleteSavedSearchFilter" {...props} />
);

export const dialogs: Examples = {
  Popup: popup({}),
  'Popup, one button and close icon, centred': popup({
    hideLeftButton: true,
    showCloseButton: true,
    textAlign: 'center',
    rightButtonProps: { small: true, accentColor: true, secondary: false },
  }),
  'Popup in dark primary': popup({
    leftButtonProps: { small: true, darkPrimaryColor: true, darkPrimaryTextColor: true },
    rightButtonProps: { small: true, darkPrimaryColor: true, secondary: false },
  }),
  'Popup with content': popup({
    title: 'Send a message',
    children: (
      <Spacer vertical={16}>
        <TextInput autoFocus aria-label="Message" style={{ borderWidth: 1, height: 40 }} />
      </Spacer>
    ),
  }),
  'Popup with a very long text': popup({ title: long, description: `${long}. `.repeat(6) }),
  'Popup that loads': popup({ isLoading: true, showCloseButton: true }),
  'Popup without texts': popup({ title: undefined, description: undefined }),
  'One popup after another': <Questions />,
  'confirmationPopup, accent': <Confirming Question={UnconfirmApplicationPopup} />,
  'confirmationPopup, dark primary': (
    <Confirming Question={confirmationPopup('deleteDates', 'darkPrimary')} />
  ),
  'confirmationPopup, small': (
    <Confirming Question={confirmationPopup('closingApplication', 'small', { androidButtonWidth: 100 })} />
  ),
  'confirmationPopup, plain': <Confirming Question={confirmationPopup('submitReview', 'plain')} />,
  DestructiveChoice: <Confirming Question={DeleteChoice} />,
  ActionModal: (
    <Opener>
      {(visible, close) => (
        <ActionModal
          visible={visible}
          title="You have saved all your searches"
          text={long}
          meta="Premium members save as many as they like"
          buttonText="See the plans"
          onSuccess={close}
          onClose={close}
        />
      )}
    </Opener>
  ),
  'ConfirmationModal with animation': (
    <Opener>
      {(visible, close) => (
        <ConfirmationModal
          visible={visible}
          animation="successSitterSecured"
          title="Your sit is agreed!"
          text={long}
          buttonText="See the sit"
          onSuccess={close}
          onClose={close}
        />
      )}
    </Opener>
  ),
  'ConfirmationModal with a list of buttons and a long text': (
    <Opener>
      {(visible, close) => (
        <ConfirmationModal
          visible={visible}
          image={images.emptyStateCat}
          title={long}
          text={`${long}. `.repeat(4)}
          buttons={[
            { id: 'yes', text: 'Yes, please' },
            { id: 'no', text: 'Not now' },
          ]}
          buttonsProps={[
            { primaryColor: true, width: 260 },
            { secondary: true, primaryColor: true, width: 260 },
          ]}
          onSuccess={(id) => {
            console.log(id);
            close();
          }}
          onClose={close}
        />
      )}
    </Opener>
  ),
  RequestFeedbackModal: <Confirming Question={RequestFeedbackModal} />,
  OwnerInviteWithoutConfirmedListingModal: (
    <Opener>
      {(visible, close) => (
        <OwnerInviteWithoutConfirmedListingModal visible={visible} onSuccess={close} onClose={close} />
      )}
    </Opener>
  ),
  RequestReviewModal: <Confirming Question={RequestReviewModal} />,
  'NoData: text only, with title and button': (
    <>
      <View style={{ height: 320 }}>
        <NoData text={texts.text.noResults} />
      </View>
      <View style={{ height: 440 }}>
        <NoData
          primaryColor
          title="Nothing here yet"
          text={long}
          button="Find a sit"
          onPress={() => console.log('pressed')}
        />
      </View>
    </>
  ),
};
