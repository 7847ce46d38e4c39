import type { SitParams } from '../../../model/navigation/params/common';
import type { Assignment } from '../../../model/records/assignments';

/** What the parts of the page are given. */
export type PartProps = { ids: SitParams; sit: Assignment };
