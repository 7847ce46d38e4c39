import { type ComponentProps, type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Load } from '../../../../actions/mountedLoads';
import { AppConfig } from '../../../../config/AppConfig';
import { Row } from '../../../../design/Row';
import { Spacer } from '../../../../design/Spacer';
import { Size } from '../../../../design/tokens';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { useConfirmation } from '../../../../hooks/useConfirmation';
import { useIsFocused } from '../../../../hooks/useIsFocused';
import { useProgress } from '../../../../hooks/useProgress';
import { type Sendable, useSend } from '../../../../hooks/useSend';
import { datesOverlapping, SECOND } from '../../../../model/dates';
import type { DateRange } from '../../../../model/records/common';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { ConfirmationModal } from '../../../../widgets/ConfirmationModal';
import type { ConfirmationPopupProps } from '../../../../widgets/ConfirmationPopup';
import { AnswerButtons } from './AnswerButtons';

type Props = Pick<
  ComponentProps<typeof AnswerButtons>,
  'declineText' | 'acceptText' | 'onDecline' | 'declineRequest'
> & {
  /** The dates to accept or decline. */
  dates: DateRange;
  /** Asks for confirmation before `acceptRequest` is sent. */
  Popup: ComponentType<ConfirmationPopupProps>;
  popupValues?: ConfirmationPopupProps['values'];
  acceptRequest: Sendable;
  /**
   * Loads the application again when the sitter accepts, before the question is asked. The owner may have changed the dates since
   * they were last loaded. If the load fails or takes long, the question is about the known dates.
   */
  reloadRequest?: Load;
};

/** Wide enough to keep the caption of the warning's button on one line, where the screen allows. */
const CONTINUE_WIDTH = Math.min(300, AppConfig.window.width - 2 * Size.Padding.Base);

/** How long the question waits for the latest dates, in ms. */
const LONGEST_WAIT = 3 * SECOND;

/** Lets a sitter decline or accept dates. If they overlap another sit of the sitter, accepting shows a warning first. */
export function SitterAnswers({
  dates,
  Popup,
  popupValues,
  acceptRequest,
  reloadRequest,
  ...answers
}: Props) {
  const dispatch = useAppDispatch();
  const overlapsOtherSit = useAppSelector((state) =>
    [selectors.getSitterProfileCurrentAssignments, selectors.getSitterProfileUpcomingAssignments].some(
      (getSits) => datesOverlapping(dates.startDate, dates.endDate, getSits(state)),
    ),
  );
  const [isWarning, setIsWarning] = useState(false);
  const { onPress: accept, isLoading } = useSend(acceptRequest);
  const accepting = useConfirmation(accept);
  const { isRunning: isReloading } = useProgress(reloadRequest ?? null);
  const isFocused = useIsFocused();
  const [isWaiting, setIsWaiting] = useState(false);
  const endWaiting = useEffectEvent(() => {
    setIsWaiting(false);
    acceptOrWarn();
  });
  // If the load shows that these dates can no longer be accepted, the card replaces this component, and nothing is asked.
  useEffect(() => {
    if (!isWaiting) return;
    // Forgets the press when the sitter leaves the page. Otherwise the question would open by itself on their return.
    if (!isFocused) return setIsWaiting(false);
    if (!isReloading) return endWaiting();
    const timer = setTimeout(endWaiting, LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isWaiting, isReloading, isFocused]);

  function reloadFirst(load: Load) {
    dispatch(load);
    setIsWaiting(true);
  }

  function acceptOrWarn() {
    if (overlapsOtherSit) setIsWarning(true);
    else accepting.ask();
  }

  function continueDespiteWarning() {
    setIsWarning(false);
    accepting.ask();
  }

  return (
    <Spacer top={Size.Padding.Small}>
      <Row style={styles.buttons}>
        <AnswerButtons
          {...answers}
          dates={dates}
          onAccept={reloadRequest ? () => reloadFirst(reloadRequest) : acceptOrWarn}
          isAccepting={isLoading || isWaiting}
        />
      </Row>
      <SitConfirmationModal
        visible={isWarning}
        onClose={() => setIsWarning(false)}
        onRequested={continueDespiteWarning}
      />
      <Popup {...accepting.popup} values={popupValues} />
    </Spacer>
  );
}

/** Warns the sitter that the dates overlap another sit. */
function SitConfirmationModal(props: { visible: boolean; onClose: () => void; onRequested: () => void }) {
  const { title, message, button } = texts.popup.sitConfirmation;
  return (
    <ConfirmationModal
      visible={props.visible}
      title={title}
      text={message}
      buttonText={button}
      buttonProps={{ primaryColor: true, width: CONTINUE_WIDTH }}
      onClose={props.onClose}
      onSuccess={props.onRequested}
    />
  );
}

const styles = StyleSheet.create({
  buttons: { gap: Size.Padding.Tiny },
});
