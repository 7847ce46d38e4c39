/*
 * Lets an owner write the text of an invitation and leads on to its preview. The shared editor
 * does the work: this page tells it where the draft's message is read and saved, and adds a
 * toolbar for viewing the sitter's profile and clearing the text. Only ids are passed to the
 * preview, so the text has to reach it through the store.
 */
import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Border } from '../../../design/Border';
import { Button } from '../../../design/Button';
import { Row } from '../../../design/Row';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { MessageEditor } from '../../../widgets/MessageEditor';
import { FITTING_TEXT } from '../layout';
import { useInvitationAction } from './useInvitationAction';

const { modalNavigate, modalPush } = actions.app.navigation;
const { updateInvitationMessage } = actions.app.owner;

/** The second step of an invitation: the owner writes its text. */
export function InvitationMessage({ params }: SceneProps<'InvitationMessage'>) {
  useScene('OwnerInvitationMessage');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  // If no earlier page has named itself as the start of the invitation, this page counts as the
  // start. The preview receives the same value.
  const { profileId, listingId, ownerId, sitterId, callerScene = key } = params;
  // Opens the conversation if an earlier request has already sent this invitation.
  useInvitationAction(params);
  const openNextPage = () =>
    dispatch(
      modalNavigate({
        scene: 'InvitationPreview',
        params: { profileId, listingId, ownerId, sitterId, callerScene },
      }),
    );

  // The profile opens above this page, and the owner returns to the text from there. An invitation
  // to this sitter is already being written, hence `disableInvitation`.
  const viewProfile = () =>
    dispatch(modalPush({ scene: 'OwnerSitterProfile', params: { id: profileId, disableInvitation: true } }));

  return (
    <MessageEditor
      draft={{
        // The profile and the listing together identify a draft, so texts to two sitters about one
        // home stay apart. Clearing the editor doesn't clear the saved message, which is back when
        // the page opens again.
        read: (state) => selectors.app.getOwnerProfileInvitation(state, profileId, listingId)?.message,
        save: (message) => updateInvitationMessage({ data: { profileId, listingId, message } }),
      }}
      placeholder={texts.placeholder.invitationWriteMessagePlaceholder}
      buttonText={texts.button.continue}
      onSubmit={openNextPage}
      renderToolbar={(clear) => (
        <>
          <Row style={styles.toolbar}>
            <Button
              {...FITTING_TEXT}
              secondary
              darkGrey
              icon="chevron-right"
              iconSize={Size.Icon.Smaller}
              text={AppConfig.isNarrow ? texts.button.profile : texts.button.viewProfile}
              onPress={viewProfile}
            />
            <Button {...FITTING_TEXT} secondary darkGrey text={texts.button.clearAll} onPress={clear} />
          </Row>
          <Border lightestGrey />
        </>
      )}
    />
  );
}

const styles = StyleSheet.create({ toolbar: { gap: Size.Padding.Small, padding: Size.Padding.Small } });
