import type { SitParams } from '../../../model/navigation/params/common';
import type { Assignment } from '../../../model/records/assignments';

/** The props that the parts of the page have in common. */
export type PartProps = { ids: SitParams; sit: Assignment };
