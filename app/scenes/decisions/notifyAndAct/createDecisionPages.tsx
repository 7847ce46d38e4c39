// biome-ignore-all lint/correctness/noComponentHookFactories: flows stand at the top of their module, so each is made once
import type { DecisionConfig, DecisionParams } from './decisionConfig';
import { NotificationMessage } from './NotificationMessage';
import { NotificationMessageEdit } from './NotificationMessageEdit';

type Props = { params: DecisionParams };

/** The two scenes of a flow. */
export const createDecisionPages = (config: DecisionConfig) => ({
  Question: ({ params }: Props) => <NotificationMessage config={config} params={params} />,
  Editor: ({ params }: Props) => <NotificationMessageEdit config={config} params={params} />,
});
