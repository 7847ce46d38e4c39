import { actions } from '../../../actions/actions';
import type { TestID } from '../../../design/base/useTestID';
import type { SitParams } from '../../../model/navigation/params/common';
import type { Assignment } from '../../../model/records/assignments';

/** The props that the parts of the page have in common. `sit` is empty until it has loaded. */
export type PartProps = { ids: SitParams; sit: Partial<Assignment>; testID: TestID };

export const loadGuide = ({ listingId }: SitParams) =>
  actions.api.owner.loadWelcomeGuide({ data: { listingId } });
