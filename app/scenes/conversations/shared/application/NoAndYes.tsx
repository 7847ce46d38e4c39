import { Button } from '../../../../design/Button';
import { disabledStyles } from '../../../../design/disabledStyles';
import { Size } from '../../../../design/tokens';
import { useProgress } from '../../../../hooks/useProgress';
import type { Sendable } from '../../../../hooks/useSend';
import { withDates } from '../../../../model/dates';
import type { DateRange } from '../../../../model/records/common';

type Props = {
  /** Those that are answered. */
  dates: DateRange;
  noText: string;
  yesText: string;
  onNo: () => void;
  onYes: () => void;
  /** What a no sends from pages of its own, which may have been left before the answer. */
  refusal: Sendable;
  isAccepting: boolean;
  mayAccept?: boolean;
};

/** The two buttons that answer an application or invitation. While one answer is on its way, there is no other. */
export function NoAndYes(props: Props) {
  const { dates, isAccepting, mayAccept = true } = props;
  const { isRunning: isRefusing } = useProgress(props.refusal);
  return (
    <>
      <Button
        small
        secondary
        accentColor
        disabled={isAccepting}
        horizontal={Size.Padding.Tiny}
        isLoading={isRefusing}
        text={props.noText}
        aria-label={withDates(props.noText, dates)}
        onPress={props.onNo}
      />
      <Button
        small
        accentColor
        disabled={!mayAccept || isRefusing}
        disabledStyle={disabledStyles.faint}
        horizontal={Size.Padding.Tiny}
        isLoading={isAccepting}
        text={props.yesText}
        aria-label={withDates(props.yesText, dates)}
        onPress={props.onYes}
      />
    </>
  );
}
