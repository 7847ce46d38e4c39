/*
 * Shows an invitation as it will be sent, with the sitter, the dates and the text, and sends it
 * after a confirmation. The content comes from the stored draft, which is compared with the
 * listing's open dates, since dates may have been taken after they were ticked. The button leads
 * to the popup, the popup to `send`, and during the request a loader replaces both the content and
 * the footer. Editing means going back to the page before.
 */
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Button } from '../../../design/Button';
import { disabledStyles } from '../../../design/disabledStyles';
import { Loader } from '../../../design/Loader';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useLoad } from '../../../hooks/useLoad';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import type { SceneProps } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { ApplicationAssignmentsList } from '../../../widgets/ApplicationAssignmentsList';
import { NavigationHeaderView, TEXT_BUTTON } from '../../../widgets/NavigationHeader';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { SendInvitationPopup } from '../popups';
import { Invitee } from './Invitee';
import { useInvitationAction } from './useInvitationAction';

const FOOTER_SIZE = 112 + Size.SafeArea.Bottom;

/** The last step of an invitation: the owner checks it and sends it. */
export function InvitationPreview({ params }: SceneProps<'InvitationPreview'>) {
  useScene('OwnerInvitationPreview');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const { profileId, listingId } = params;
  const profile = useAppSelector(selectors.getSearchProfile, profileId);
  // The open dates are requested here as well, although an earlier step has shown them, because
  // the check below is only as good as the dates in the store.
  const loadState = useLoad(
    [
      actions.api.search.loadProfile({ data: { id: profileId } }),
      actions.api.owner.loadListingOpenAssignments({ data: { listingId } }),
    ],
    profile,
  );

  // Without a draft this is undefined. The page then keeps its header, but has neither content nor
  // an edit button nor a footer.
  const draft = useAppSelector((state) =>
    selectors.app.getOwnerProfileInvitation(state, profileId, listingId),
  );
  const openDates = useAppSelector(selectors.getOwnerListingOpenAssignments, listingId);
  // Ids that are no longer open find no match here. If the draft holds two dates and one of them
  // is still open, one is chosen, and 1 < 2 asks for an edit. The dates are shown in the order of
  // the open dates, not in the order of the ticks.
  const chosen = openDates.filter(({ id }) => draft?.assignments?.includes(id));
  // The server would reject the whole invitation, even if only one of its dates was deleted or has a sitter now.
  const mustEditDates = chosen.length < (draft?.assignments?.length ?? 0);
  // Dates that were entered for this invitation are not yet among the listing's open dates. They
  // come from the draft itself, count as present once they have a start date, and play no part in
  // the comparison above.
  const newDates = draft?.newAssignment?.startDate ? [{ ...draft.newAssignment, isPrivate: true }] : [];

  // While this is empty there is nothing to send, and the button stays disabled.
  const invitation = useInvitationAction(params);
  // The progress belongs to this invitation alone: one that is still being sent to another sitter
  // doesn't disable the button here.
  const { onPress: send, isLoading: isSending } = useSend(invitation);
  // The button merely asks. `send` runs from the popup, which stays mounted outside the
  // conditional parts below.
  const sending = useConfirmation(send);

  // The load state is held back during sending, so that the loader is the only sign of progress.
  // The footer waits for `ready`, because before that the open dates can't confirm the choice. The
  // note about lost dates depends on how many are left: with 0 it speaks of all the dates, with 1
  // of some of them.
  return (
    <Screen>
      <ScrollViewWithHeaderView
        flex={isSending}
        loadState={isSending ? undefined : loadState}
        footerSize={isSending ? 0 : FOOTER_SIZE}
      >
        <NavigationHeaderView
          grey
          borderOpacity={1}
          title={newDates.length ? texts.title.myPrivateInvitation : texts.title.myInvitation}
          rightText={isSending || !draft ? undefined : texts.button.edit}
          rightButtonProps={TEXT_BUTTON}
          rightAction={() => dispatch(actions.app.navigation.back(key))}
        />
        {isSending && <Loader />}
        {!isSending && draft && (
          <Spacer top={Size.Padding.Base} horizontal={Size.Padding.Base}>
            <Title darkGrey>{texts.title.inviting}</Title>
            <Invitee profile={profile} />
            <Border lightestGrey />
            <Spacer top={Size.Padding.Base} bottom={Size.Padding.Small}>
              <Title darkGrey>{texts.title.invitationDates}</Title>
            </Spacer>
            <View style={styles.dates}>
              <ApplicationAssignmentsList
                assignments={[...newDates, ...chosen]}
                selectingEnabled={false}
                showNumberOfApplicants={false}
              />
              {mustEditDates && (
                <Body accentColor>{texts.format(texts.text.datesNoLongerOpen, chosen.length)}</Body>
              )}
            </View>
            <Spacer vertical={Size.Padding.Base}>
              <Border lightestGrey />
            </Spacer>
            <Body darkGrey>{draft.message}</Body>
          </Spacer>
        )}
      </ScrollViewWithHeaderView>
      {!isSending && draft && loadState === 'ready' && (
        <PinnedFooter>
          <Button
            accentColor={!chosen.length}
            primaryColor
            text={texts.button.sendInvitation}
            disabled={!invitation || mustEditDates}
            disabledStyle={mustEditDates && disabledStyles.faint}
            onPress={() => sending.ask()}
          />
        </PinnedFooter>
      )}
      <SendInvitationPopup {...sending.popup} />
    </Screen>
  );
}

const styles = StyleSheet.create({ dates: { gap: Size.Padding.Small } });
