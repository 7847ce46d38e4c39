/*
 * Previews the notice to the applicants who weren't chosen and sends it once the owner has
 * confirmed. The text comes from the draft in the store if there is one, and otherwise from a
 * standard text. Editing happens in another scene that saves to the same draft, so this page shows
 * the new text as soon as the store changes, with nothing handed back. Sending goes from the
 * footer button through the popup to `send`, and it uses the message that is on display.
 */
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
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
import { EARLY_BORDER, NavigationHeaderView, TEXT_BUTTON } from '../../../widgets/NavigationHeader';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { FOOTER_SIZE } from '../layout';
import { BatchDeclineApplicationsPopup } from '../popups';
import { Recipients } from './Recipients';

const { api, app } = actions;

/** Shows the notice to the other applicants before it is sent. */
export function AssignmentConfirmedNotification({ params }: SceneProps<'AssignmentConfirmedNotification'>) {
  useScene('OwnerAssignmentConfirmedNotification');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  // Opened without a caller, the scene counts itself as the start of the flow.
  const { assignmentId, listingId, callerScene = key } = params;
  const sit = useAppSelector(selectors.getOwnerAssignment, assignmentId);
  // Both the assignment and its applications are requested, but `sit.applications` decides whether
  // the data is there, since the recipients can't be listed without it.
  const loadState = useLoad(
    [
      api.owner.loadAssignment({ data: { id: assignmentId, listingId } }),
      app.owner.loadAssignmentApplications({ id: assignmentId, data: { assignmentId, listingId } }),
    ],
    sit.applications,
  );
  // Drafts are kept per assignment. The editor reads and saves under the same `assignmentId`,
  // which is what links the two scenes.
  const draft = useAppSelector(selectors.app.getDeclinedAssignmentApplication, assignmentId);
  // `??` and not `||`: the editor may save an empty message, and a draft of '' must stay empty.
  // With `||` the standard text would come back and be sent.
  const message = draft?.message ?? texts.text.decliningApplication;

  const data = { id: assignmentId, listingId, message };
  // Built anew on each render, so the request holds the text shown at that moment, including a
  // fresh edit.
  const notice = api.owner.notifyConfirmedAssignmentUnconfirmedApplicants({ data });
  const { onPress: send, isLoading } = useSend(notice);
  // `ask` only opens the popup, and the request is sent when the owner confirms there. Passing
  // `send` straight to the button would skip that question.
  const notifying = useConfirmation(send);

  // Hands over the text as shown now, so the editor has the standard text at hand even if no draft
  // exists yet.
  const edit = () =>
    dispatch(
      app.navigation.modalNavigate({
        scene: 'AssignmentConfirmedNotificationMessage',
        params: { assignmentId, listingId, message, callerScene },
      }),
    );

  // The edit link and the footer appear only when the load state is `ready`. After a failed load
  // the owner thus can't notify people who were never listed. The popup stands outside that
  // condition, but nothing except the footer button opens it.
  return (
    <Screen>
      <ScrollViewWithHeaderView middle footerSize={FOOTER_SIZE} loadState={loadState}>
        <NavigationHeaderView
          grey
          borderThreshold={EARLY_BORDER}
          rightText={loadState === 'ready' ? texts.button.edit : undefined}
          rightButtonProps={TEXT_BUTTON}
          rightAction={edit}
        />
        <Recipients assignmentId={assignmentId} />
        <Spacer vertical={Size.Padding.Big} horizontal={Size.Padding.Base}>
          <Body darkGrey>{message}</Body>
        </Spacer>
      </ScrollViewWithHeaderView>
      {loadState === 'ready' && (
        <PinnedFooter edge="line" style={{ paddingVertical: Size.Padding.Base }}>
          <Button
            accentColor
            width={Size.ButtonWidth.Base}
            text={texts.button.notifyAll}
            isLoading={isLoading}
            onPress={() => notifying.ask()}
          />
        </PinnedFooter>
      )}
      <BatchDeclineApplicationsPopup {...notifying.popup} />
    </Screen>
  );
}
