import { Button } from '../../../../design/Button';
import { disabledStyles } from '../../../../design/disabledStyles';
import { Size } from '../../../../design/tokens';
import { useProgress } from '../../../../hooks/useProgress';
import type { Sendable } from '../../../../hooks/useSend';

type Props = {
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
  const { isAccepting, mayAccept = true } = props;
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
        onPress={props.onYes}
      />
    </>
  );
}
