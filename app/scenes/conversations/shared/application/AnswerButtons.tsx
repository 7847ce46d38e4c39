import { Button } from '../../../../design/Button';
import { disabledStyles } from '../../../../design/disabledStyles';
import { Size } from '../../../../design/tokens';
import { useProgress } from '../../../../hooks/useProgress';
import type { Sendable } from '../../../../hooks/useSend';
import { withDates } from '../../../../model/dates';
import type { DateRange } from '../../../../model/records/common';

type Props = {
  /** The dates that are accepted or declined. */
  dates: DateRange;
  declineText: string;
  acceptText: string;
  onDecline: () => void;
  onAccept: () => void;
  /**
   * The request that declines. The scene that `onDecline` opens sends it. The member may return here before the server
   * replies, so the button shows the request's progress.
   */
  declineRequest: Sendable;
  isAccepting: boolean;
  mayAccept?: boolean;
};

/** The two buttons that answer an application or invitation. While one answer is being sent, the other button is disabled. */
export function AnswerButtons(props: Props) {
  const { dates, isAccepting, mayAccept = true } = props;
  const { isRunning: isDeclining } = useProgress(props.declineRequest);
  return (
    <>
      <Button
        small
        secondary
        accentColor
        disabled={isAccepting}
        horizontal={Size.Padding.Tiny}
        isLoading={isDeclining}
        text={props.declineText}
        aria-label={withDates(props.declineText, dates)}
        onPress={props.onDecline}
      />
      <Button
        small
        accentColor
        disabled={!mayAccept || isDeclining}
        disabledStyle={disabledStyles.faint}
        horizontal={Size.Padding.Tiny}
        isLoading={isAccepting}
        text={props.acceptText}
        aria-label={withDates(props.acceptText, dates)}
        onPress={props.onAccept}
      />
    </>
  );
}
