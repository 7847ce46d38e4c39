import { actions } from '../../actions/actions';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { AssignmentApplication } from '../conversations/shared/AssignmentApplication';
import { DatesByGroup } from '../conversations/shared/DatesByGroup';

const { api, app } = actions;
const { title } = texts;

/** A sitter's dates with one owner. */
export function AssignmentMyDates({ params: { listingId, ownerId } }: SceneProps<'AssignmentMyDates'>) {
  const testID = useScene('AssignmentMyDates');
  const data = { id: ownerId };
  useLoad(api.search.loadListing({ data: { id: listingId } }));
  const { ownerName = '' } = useAppSelector(selectors.getSearchListing, listingId);
  const dates = useAppSelector(selectors.app.getSitterOwnerApplicationsByCategories, ownerId);

  return (
    <DatesByGroup
      groups={[
        [title.confirmedDates, dates.upcomingApplications, 'large'],
        [title.applicationDateNewRequest, dates.awaitingConfirmationApplications, 'small'],
        [title.dateChange, dates.dateChangeConfirmations, 'small'],
        [title.invitations, dates.invitations, 'small'],
        [title.applyingFor, dates.applications, 'small'],
        [texts.format(title.pastSitsFor, ownerName), dates.pastApplications, 'large'],
      ]}
      renderCard={(card, isLast) => <AssignmentApplication {...card} noDataLoad isLast={isLast} />}
      loads={[
        app.sitter.loadSitterOwnerApplications({ data }),
        app.sitter.loadSitterOwnerInvitations({ data }),
      ]}
      testID={testID}
    />
  );
}
