import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { actions } from '../../actions/actions';
import { Border } from '../../design/Border';
import { Button } from '../../design/Button';
import { disabledStyles } from '../../design/disabledStyles';
import { IconButton } from '../../design/IconButton';
import { Row } from '../../design/Row';
import { Screen } from '../../design/Screen';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useBackPress } from '../../hooks/useBackPress';
import { useConfirmation } from '../../hooks/useConfirmation';
import { useProgress } from '../../hooks/useProgress';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import { useStoredDraft } from '../../hooks/useStoredDraft';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { confirmationPopup } from '../../widgets/ConfirmationPopup';
import { KeyboardSpacer } from '../../widgets/KeyboardSpacer';
import { MessageField } from '../../widgets/MessageField';
import { NavigationHeaderView, TEXT_BUTTON } from '../../widgets/NavigationHeader';
import { refreshApplications, useApplicationAction } from './shared/useApplicationAction';

const { back, modal, modalNavigate, modalPush } = actions.app.navigation;
const { discardApplication, updateApplicationMessage } = actions.app.sitter;
const { Padding } = Size;

const ClosingApplicationPopup = confirmationPopup('closingApplication', 'small', {
  androidButtonWidth: Size.ButtonWidth.Smallest,
});

/** A sitter writes the text of an application, whose dates are in the draft already. */
export function ApplicationMessage({ params: { listingId, callerScene } }: SceneProps<'ApplicationMessage'>) {
  const testID = useScene('SitterApplicationMessage');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const [message, setMessage] = useStoredDraft({
    read: (state) => selectors.app.getApplication(state, listingId)?.message,
    save: (text) => updateApplicationMessage({ data: { listingId, message: text } }),
  });
  const page = useRef<ScrollView>(null);
  const length = useRef(message.length);
  // Writing leaves it as it is, so it holds also where the page grows before the cursor is known to have moved.
  const charactersAfterCursor = useRef(0);
  const visibleHeight = useRef(0);
  const { ownerId } = useAppSelector(selectors.getSearchListing, listingId);
  const dates = useAppSelector((state) => selectors.app.getApplication(state, listingId)?.assignments);
  const { isRunning: isSending } = useProgress(useApplicationAction(listingId)(dates ?? []));
  const discarding = useConfirmation(() => {
    dispatch(discardApplication({ data: { listingId } }));
    dispatch(back(key));
  });
  function leave() {
    // What is on its way can't be discarded.
    if (isSending) return dispatch(back(key));
    if (ownerId) dispatch(refreshApplications(ownerId));
    discarding.ask();
  }
  useBackPress(leave, !discarding.popup.visible);

  function keepEndInView(animated: boolean) {
    if (charactersAfterCursor.current <= 0) page.current?.scrollToEnd({ animated });
  }

  const viewListing = () =>
    dispatch(
      modalPush({ scene: 'SitterOwnerListing', params: { id: listingId, disableAssignmentSelector: true } }),
    );
  const viewGuidance = () =>
    dispatch(modal({ scene: 'ApplicationGuidance', params: { listingId, showContinueButton: false } }));

  const goOn = () =>
    dispatch(
      modalNavigate({ scene: 'ApplicationPreview', params: { listingId, callerScene: callerScene ?? key } }),
    );

  return (
    <Screen testID={testID()}>
      <NavigationHeaderView
        grey
        borderOpacity={1}
        leftAction={leave}
        rightText={texts.button.viewListing}
        rightButtonProps={TEXT_BUTTON}
        rightAction={viewListing}
      />
      {/* Nothing lies over it: phones and browsers keep the line that is being written inside its frame. */}
      <ScrollView
        ref={page}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        // An iPhone looks for the cursor before the field has grown, and misses a new last line.
        onContentSizeChange={() => keepEndInView(true)}
        onLayout={({ nativeEvent: { layout } }) => {
          // The keyboard takes the room step by step, and would come to lie over the end.
          if (layout.height < visibleHeight.current) keepEndInView(false);
          visibleHeight.current = layout.height;
        }}
      >
        <Row middle style={styles.strip}>
          <Title flex darkGrey>
            {texts.title.writeYourApplication}
          </Title>
          <IconButton
            secondary
            noBorder
            right
            grey
            icon="info"
            testLabel={texts.title.applicationGuidance}
            onPress={viewGuidance}
          />
        </Row>
        <Border lightestGrey />
        <MessageField
          autoFocus
          value={message}
          onChangeText={(text) => {
            length.current = text.length;
            setMessage(text);
          }}
          onSelectionChange={({ nativeEvent }) => {
            charactersAfterCursor.current = length.current - nativeEvent.selection.end;
          }}
          placeholder={texts.placeholder.applicationWriteMessagePlaceholder}
          scrollEnabled={false}
          style={styles.field}
          testID={testID('Message', 'TextInput')}
        />
      </ScrollView>
      <View style={styles.corner}>
        <Button
          darkPrimaryColor
          width={Size.ButtonWidth.Tiny}
          text={texts.button.continue}
          disabled={!message}
          disabledStyle={disabledStyles.faint}
          onPress={goOn}
        />
      </View>
      <KeyboardSpacer safeArea />
      <ClosingApplicationPopup {...discarding.popup} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  strip: { height: 3 * Padding.Big, paddingHorizontal: Padding.Base },
  /** A press anywhere below the text brings the keyboard back. */
  field: { flexGrow: 1, marginTop: Padding.Base, paddingHorizontal: Padding.Base },
  corner: { alignSelf: 'flex-end', marginHorizontal: Padding.Base, marginVertical: Padding.Small },
});
