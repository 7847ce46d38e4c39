// biome-ignore-all lint/correctness/noComponentHookFactories: each pair of pages is created once, at module level
import type { DecisionConfig, DecisionParams } from './decisionConfig';
import { NotificationMessage } from './NotificationMessage';
import { NotificationMessageEdit } from './NotificationMessageEdit';

type Props = { params: DecisionParams };

/** The two scenes of a decision. */
export const createDecisionPages = (config: DecisionConfig) => ({
  Question: ({ params }: Props) => <NotificationMessage config={config} params={params} />,
  Editor: ({ params }: Props) => <NotificationMessageEdit config={config} params={params} />,
});
