/*
 * Joins a decision's configuration with the ids of one scene: it selects the record, builds the
 * request and puts a confirmation before the sending.
 */
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useSend } from '../../../hooks/useSend';
import { type DecisionConfig, type DecisionParams, getApplicationIds } from './decisionConfig';

type MessageInput = { message: string };

/** The state that both pages of a decision share. `ask` opens the popup, and confirming it sends the decision. */
export function useDecision({ getRecord, getExtraData, decide }: DecisionConfig, params: DecisionParams) {
  const record = useAppSelector((state) => getRecord?.(state, getApplicationIds(params)));
  // A decision without `getRecord` has nothing to wait for. Otherwise the record must be in the
  // store with an id.
  const canDecide = !getRecord || Boolean(record?.id);
  // Later spreads win: extra data may replace an id, and a message replaces both. Without `input`
  // the request has no `message` key.
  const decision = (input?: MessageInput) =>
    decide({ data: { ...getApplicationIds(params), ...getExtraData?.(params, record), ...input } });
  // Yields null instead of a request as long as the record is missing.
  const { onPress: send, isLoading: isSending } = useSend(
    (input?: MessageInput) => (canDecide ? decision(input) : null),
    { busyWhile: decision() },
  );
  const { ask, popup } = useConfirmation(send);

  return { record, canDecide, isSending, ask, popup };
}
