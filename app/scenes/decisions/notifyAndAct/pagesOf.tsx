// biome-ignore-all lint/correctness/noComponentHookFactories: flows stand at the top of their module, so each is made once
import type { Flow, FlowParams } from './flow';
import { NotificationMessage } from './NotificationMessage';
import { NotificationMessageEdit } from './NotificationMessageEdit';

type Props = { params: FlowParams };

/** The two scenes of a flow. */
export const pagesOf = (flow: Flow) => ({
  Question: ({ params }: Props) => <NotificationMessage flow={flow} params={params} />,
  Editor: ({ params }: Props) => <NotificationMessageEdit flow={flow} params={params} />,
});
