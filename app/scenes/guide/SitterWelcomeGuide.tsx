import { actions } from '../../actions/actions';
import { Screen } from '../../design/Screen';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useProgress';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { locationName } from '../../model/places';
import type { Id } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { SitterWelcomeGuideCategory } from './categories/SitterWelcomeGuideCategory';
import { GuideTabs } from './GuideTabs';
import { SitterWelcomeGuideWelcomeMessage } from './SitterWelcomeGuideWelcomeMessage';
import { WELCOME_GUIDE_TABS } from './tables';

const { sitter, search } = actions.api;

/**
 * Loads the guide and tells when it may be read. Out of the server's reach the copy on the phone serves, since it
 * holds whom to call in an emergency; a guide that the server refuses stays closed.
 */
function useGuideLoad(assignmentId: Id) {
  const load = sitter.loadAssignmentWelcomeGuide({ data: { id: assignmentId }, forceReload: true });
  const { hasSucceeded, hasEnded } = useLoad(load);
  const held = useAppSelector(selectors.getSitterOwnerWelcomeGuide, assignmentId);
  const wasRefused = useAppSelector(selectors.app.wasRefused, load);
  return hasSucceeded || (hasEnded && Boolean(held) && !wasRefused);
}

/** The sitter of a confirmed sit reads the guide that its owner has shared. */
export function SitterWelcomeGuide({
  params: { assignmentId, listingId },
}: SceneProps<'SitterWelcomeGuide'>) {
  const testID = useScene('SitterWelcomeGuide');
  const isMessageRead = useAppSelector(selectors.app.getWelcomeGuideMessageReadStatus, assignmentId);
  const { location } = useAppSelector(selectors.getSearchListing, listingId);

  const listing = { data: { id: listingId } };
  const isReadable = useGuideLoad(assignmentId);
  useLoad(search.loadListing(listing));
  useLoad(sitter.loadSitterOwnerListingPets(listing));
  useLoad(sitter.loadSitterOwnerListingPlacesOfInterest(listing));

  return (
    <Screen testID={testID()}>
      {isMessageRead ? (
        <GuideTabs
          tabs={WELCOME_GUIDE_TABS}
          title={texts.format(texts.title.guideLocation, locationName(location))}
          isLoading={!isReadable}
          renderCategory={(category) => (
            <SitterWelcomeGuideCategory
              category={category}
              assignmentId={assignmentId}
              listingId={listingId}
            />
          )}
        />
      ) : (
        <SitterWelcomeGuideWelcomeMessage assignmentId={assignmentId} />
      )}
    </Screen>
  );
}
