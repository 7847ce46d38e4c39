import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useSend } from '../../../hooks/useSend';
import { addressOf, type Flow, type FlowParams } from './flow';

type Words = { message: string };

/** What both pages of a flow end in: `ask` opens the popup, whose confirmation sends the decision. */
export function useDecision({ getRecord, adds, decide }: Flow, params: FlowParams) {
  const record = useAppSelector((state) => getRecord?.(state, addressOf(params)));
  const canDecide = !getRecord || Boolean(record?.id);
  const decision = (words?: Words) =>
    decide({ data: { ...addressOf(params), ...adds?.(params, record), ...words } });
  const { onPress: send, isLoading: isSending } = useSend(
    (words?: Words) => (canDecide ? decision(words) : null),
    { alike: decision() },
  );
  const { ask, popup } = useConfirmation(send);

  return { record, canDecide, isSending, ask, popup };
}
