import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useRoute } from '../../../hooks/useRoute';
import { useSending } from '../useSending';
import { addressOf, type Decision, type Flow, type FlowParams } from './flow';

/** What both pages of a flow end in: `ask` opens the popup, whose confirmation sends the decision. */
export function useDecision({ getRecord, adds, decide }: Flow, params: FlowParams) {
  const { key } = useRoute();
  const { callerScene = key } = params;
  const record = useAppSelector((state) => getRecord?.(state, addressOf(params)));
  const canDecide = !getRecord || Boolean(record?.id);
  const { isSending, send } = useSending();

  const { ask, popup } = useConfirmation((words: { message?: string }) => {
    const data = { ...record, ...adds?.(params), ...words, callerScene } as Decision;
    if (canDecide) send(decide({ data, forceReload: true }));
  });

  return { record, callerScene, canDecide, isSending, ask, popup };
}
