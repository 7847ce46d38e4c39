/*
 * Lists an owner's dates with one sitter in groups, from confirmed dates through open requests,
 * applications and invitations to past sits. The profile id in the route ties the page together:
 * it selects the grouped applications from the store, loads the profile whose name completes the
 * last heading, and goes into both list requests, which `DatesByGroup` receives along with the
 * groups.
 */
import { actions } from '../../actions/actions';
import { WITHOUT_PROGRESS } from '../../actions/requests/withoutProgress';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { getProfileName } from '../../model/profiles';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { AssignmentSitterApplication } from '../conversations/shared/AssignmentSitterApplication';
import { DatesByGroup } from '../conversations/shared/DatesByGroup';

const { owner, search } = actions.api;
const { title } = texts;

/**
 * An owner's dates with one sitter. The page closes once the owner has confirmed or declined an application, or cancelled a
 * request for confirmation.
 */
export function AssignmentSitterDates({ params: { profileId } }: SceneProps<'AssignmentSitterDates'>) {
  const testID = useScene('OwnerAssignmentSitterDates');
  // Each card gets this key as `callerScene`, so that a decision refers to this very page and not
  // to whichever page is on top when the reply arrives.
  const { key } = useRoute();
  const data = { id: profileId };
  useLoad(search.loadProfile({ data }));
  const name = getProfileName(useAppSelector(selectors.getSearchProfile, profileId));
  const dates = useAppSelector(selectors.app.getOwnerSitterApplicationsByCategories, profileId);

  // The order of this array is the order on the page. The heading for applications depends on
  // their number: a single one is headed "Application".
  return (
    <DatesByGroup
      middle
      groups={[
        [title.confirmedDates, dates.upcomingApplications, 'large'],
        [title.myConfirmationRequests, dates.awaitingConfirmationApplications, 'large'],
        [title.myDateChangeRequests, dates.dateChangeConfirmations, 'large'],
        [texts.format(title.applications, dates.applications.length), dates.applications, 'small'],
        [title.invitations, dates.invitations, 'large'],
        [texts.format(title.pastSitsThatDidForYou, name), dates.pastApplications, 'large'],
      ]}
      renderCard={(card) => <AssignmentSitterApplication {...card} callerScene={key} />}
      // Always reloaded, because the cards offer decisions about these applications.
      loads={[
        owner.loadOwnerSitterApplications({ data, ...WITHOUT_PROGRESS }),
        owner.loadOwnerSitterInvitations({ data, ...WITHOUT_PROGRESS }),
      ]}
      testID={testID}
    />
  );
}
