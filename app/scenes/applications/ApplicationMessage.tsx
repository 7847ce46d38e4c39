import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { actions } from '../../actions/actions';
import { Border } from '../../design/Border';
import { Button } from '../../design/Button';
import { withoutDictationMark } from '../../design/base/withoutDictationMark';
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
import { useSendAfterBlur } from '../../hooks/useSendAfterBlur';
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

/** Lets a sitter write the text of an application. Its dates are already in the draft. */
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
  // Typing doesn't change this number. So it is right even if the page grows before the cursor event arrives.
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
    // An application that is being sent can't be discarded.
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

  const { press: openNextPage, field } = useSendAfterBlur(() =>
    dispatch(
      modalNavigate({ scene: 'ApplicationPreview', params: { listingId, callerScene: callerScene ?? key } }),
    ),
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
      {/* Phones and browsers scroll the line with the cursor to the end of this view, so nothing may cover that end. */}
      <ScrollView
        ref={page}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        // iOS scrolls to the cursor before the field has grown, and so misses a new last line.
        onContentSizeChange={() => keepEndInView(true)}
        onLayout={({ nativeEvent: { layout } }) => {
          // The keyboard reduces the height step by step, and would cover the end of the text.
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
          {...field}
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
          disabled={!withoutDictationMark(message)}
          disabledStyle={disabledStyles.faint}
          onPress={openNextPage}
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
  /** Fills the page, so that a press anywhere below the text opens the keyboard again. */
  field: { flexGrow: 1, marginTop: Padding.Base, paddingHorizontal: Padding.Base },
  corner: { alignSelf: 'flex-end', marginHorizontal: Padding.Base, marginVertical: Padding.Small },
});
