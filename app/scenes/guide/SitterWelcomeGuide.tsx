import { actions } from '../../actions/actions';
import { Screen } from '../../design/Screen';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { locationName } from '../../model/places';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { InventoryLoadingState } from '../../widgets/InventoryLoadingState';
import { SitterWelcomeGuideCategory } from './categories/SitterWelcomeGuideCategory';
import { GuideTabs } from './GuideTabs';
import { SitterWelcomeGuideWelcomeMessage } from './SitterWelcomeGuideWelcomeMessage';
import { WELCOME_GUIDE_TABS } from './tables';

const { sitter, search } = actions.api;

/** The sitter of a confirmed sit reads the guide that its owner has shared. */
export function SitterWelcomeGuide({
  params: { assignmentId, listingId },
}: SceneProps<'SitterWelcomeGuide'>) {
  const testID = useScene('SitterWelcomeGuide');
  const isMessageRead = useAppSelector(selectors.app.getWelcomeGuideMessageReadStatus, assignmentId);
  const { location } = useAppSelector(selectors.getSearchListing, listingId);

  const listing = { data: { id: listingId } };
  // Out of the server's reach the copy on the phone serves, since it holds whom to call in an emergency.
  const loadState = useLoad(
    sitter.loadAssignmentWelcomeGuide({ data: { id: assignmentId }, forceReload: true }),
    useAppSelector(selectors.getSitterOwnerWelcomeGuide, assignmentId),
  );
  useLoad(search.loadListing(listing));
  useLoad(sitter.loadSitterOwnerListingPets(listing));
  useLoad(sitter.loadSitterOwnerListingPlacesOfInterest(listing));

  // Nor is a guide announced that the sitter can't read, as after the sit was unconfirmed.
  const isThere = loadState === 'ready';
  return (
    <>
      {isThere ? (
        <Screen testID={testID()}>
          {isMessageRead && (
            <GuideTabs
              tabs={WELCOME_GUIDE_TABS}
              title={texts.format(texts.title.guideLocation, locationName(location))}
              renderCategory={(category) => (
                <SitterWelcomeGuideCategory
                  category={category}
                  assignmentId={assignmentId}
                  listingId={listingId}
                />
              )}
            />
          )}
        </Screen>
      ) : (
        <InventoryLoadingState loadState={loadState} />
      )}
      <SitterWelcomeGuideWelcomeMessage visible={isThere && !isMessageRead} assignmentId={assignmentId} />
    </>
  );
}
