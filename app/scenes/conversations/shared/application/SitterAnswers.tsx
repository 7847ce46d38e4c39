import { type ComponentType, useState } from 'react';
import { AppConfig } from '../../../../config/AppConfig';
import { Button } from '../../../../design/Button';
import { Row } from '../../../../design/Row';
import { Spacer } from '../../../../design/Spacer';
import { Size } from '../../../../design/tokens';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { useConfirmation } from '../../../../hooks/useConfirmation';
import { type Sendable, useSend } from '../../../../hooks/useSend';
import { datesOverlapping } from '../../../../model/dates';
import type { DateRange } from '../../../../model/records/common';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';
import { ConfirmationModal } from '../../../../widgets/ConfirmationModal';
import type { ConfirmationPopupProps } from '../../../../widgets/ConfirmationPopup';

type Props = {
  /** Those that a yes would accept. */
  dates: DateRange;
  noText: string;
  yesText: string;
  /** Asks once more before `onYes`. */
  Popup: ComponentType<ConfirmationPopupProps>;
  popupValues?: ConfirmationPopupProps['values'];
  onNo: () => void;
  /** What a yes sends. */
  acceptance: Sendable;
};

/** Holds the warning's caption in one line, where the screen allows. */
const CONTINUE_WIDTH = Math.min(300, AppConfig.window.width - 2 * Size.Padding.Base);

/** A sitter's no and yes to a set of dates. A yes is warned first if the sitter is taken on those days. */
export function SitterAnswers({ dates, noText, yesText, Popup, popupValues, onNo, acceptance }: Props) {
  const isTaken = useAppSelector((state) =>
    [selectors.getSitterProfileCurrentAssignments, selectors.getSitterProfileUpcomingAssignments].some(
      (getSits) => datesOverlapping(dates.startDate, dates.endDate, getSits(state)),
    ),
  );
  const [isWarning, setIsWarning] = useState(false);
  const { onPress: accept, isLoading } = useSend(acceptance);
  const accepting = useConfirmation(accept);

  function sayYes() {
    if (isTaken) setIsWarning(true);
    else accepting.ask();
  }

  function goOn() {
    setIsWarning(false);
    accepting.ask();
  }

  return (
    <Spacer top={Size.Padding.Small}>
      <Row>
        <Button
          small
          secondary
          accentColor
          disabled={isLoading}
          horizontal={Size.Padding.Tiny}
          text={noText}
          onPress={onNo}
        />
        <Spacer left={Size.Padding.Tiny} />
        <Button
          small
          accentColor
          horizontal={Size.Padding.Tiny}
          isLoading={isLoading}
          text={yesText}
          onPress={sayYes}
        />
      </Row>
      <SitConfirmationModal visible={isWarning} onClose={() => setIsWarning(false)} onRequested={goOn} />
      <Popup {...accepting.popup} values={popupValues} />
    </Spacer>
  );
}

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
