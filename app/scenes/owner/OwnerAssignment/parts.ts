import { actions } from '../../../actions/actions';
import type { TestID } from '../../../design/base/useTestID';
import type { SitParams } from '../../../model/navigation/params/common';
import type { Assignment } from '../../../model/records/assignments';

/** What the parts of the page are given. `sit` is empty until it has been loaded. */
export type PartProps = { ids: SitParams; sit: Partial<Assignment>; testID: TestID };

export const loadGuide = ({ listingId }: SitParams) =>
  actions.api.owner.loadWelcomeGuide({ data: { listingId } });
