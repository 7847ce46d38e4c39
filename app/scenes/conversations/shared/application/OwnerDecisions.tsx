import { StyleSheet } from 'react-native';
import { actions } from '../../../../actions/actions';
import type { ApplicationIds } from '../../../../actions/app/marketplaceData';
import { IconButton } from '../../../../design/IconButton';
import { Row } from '../../../../design/Row';
import { Spacer } from '../../../../design/Spacer';
import { Size } from '../../../../design/tokens';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useConfirmation } from '../../../../hooks/useConfirmation';
import { useOptimisticToggle } from '../../../../hooks/useOptimisticToggle';
import { useSend } from '../../../../hooks/useSend';
import { withDates } from '../../../../model/dates';
import type { Application } from '../../../../model/records/assignments';
import type { DateRange } from '../../../../model/records/common';
import { texts } from '../../../../texts/texts';
import { AnswerButtons } from './AnswerButtons';
import { Note } from './Note';
import { ConfirmSitterPopup, ShortlistSitterPopup, UnShortlistSitterPopup } from './popups';

type Props = {
  application: Omit<Partial<Application>, keyof ApplicationIds> & ApplicationIds;
  dates: DateRange;
  /** The owner has asked another sitter to confirm these dates. */
  isAnotherChosen: boolean;
  /** The scene to close after the decision. Without it, confirming closes none. */
  callerScene: string | undefined;
};

const { owner } = actions.api;

/** Lets the owner decline, confirm or shortlist an application. */
export function OwnerDecisions({ application, dates, isAnotherChosen, callerScene }: Props) {
  const dispatch = useAppDispatch();
  const { id, assignmentId, listingId, isShortlisted } = application;
  const data = { id, assignmentId, listingId };
  const confirmation = useSend(owner.confirmOpenAssignmentApplication({ data, callerScene }));
  const confirming = useConfirmation(confirmation.onPress);
  const { isOn: isOnShortlist, toggle } = useOptimisticToggle(
    () => Boolean(isShortlisted),
    owner.shortlistOpenAssignmentApplication({ data }),
    owner.unshortlistOpenAssignmentApplication({ data }),
  );
  const shortlisting = useConfirmation(toggle);

  const params = { applicationId: id, assignmentId, listingId, callerScene };
  const decline = () => dispatch(actions.app.navigation.modal({ scene: 'ApplicationDecline', params }));

  return (
    <Spacer top={Size.Padding.Small}>
      {isAnotherChosen && <Note>{texts.text.youHaveAlreadyConfirmedAnotherSitter}</Note>}
      <Row middle style={styles.buttons}>
        <AnswerButtons
          dates={dates}
          declineText={texts.button.decline}
          acceptText={texts.button.confirm}
          onDecline={decline}
          onAccept={() => confirming.ask()}
          declineRequest={owner.declineOpenAssignmentApplication({ data })}
          isAccepting={confirmation.isLoading}
          mayAccept={!isAnotherChosen}
        />
        {!isAnotherChosen && (
          <IconButton
            small
            primaryColor
            secondary={isOnShortlist}
            icon="shortlist"
            testLabel={withDates(
              isOnShortlist ? texts.label.removeFromShortlist : texts.label.addToShortlist,
              dates,
            )}
            onPress={() => shortlisting.ask()}
          />
        )}
      </Row>
      <ConfirmSitterPopup {...confirming.popup} visible={confirming.popup.visible && !isAnotherChosen} />
      <ShortlistSitterPopup {...shortlisting.popup} visible={shortlisting.popup.visible && !isOnShortlist} />
      <UnShortlistSitterPopup {...shortlisting.popup} visible={shortlisting.popup.visible && isOnShortlist} />
    </Spacer>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: Size.Padding.Tiny },
});
