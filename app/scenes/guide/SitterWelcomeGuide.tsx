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
import { getCategoryLoad } from './useGuide';

const { sitter, search } = actions.api;

/** The welcome guide that an owner has shared with the sitter of a confirmed sit. */
export function SitterWelcomeGuide({
  params: { assignmentId, listingId },
}: SceneProps<'SitterWelcomeGuide'>) {
  const testID = useScene('SitterWelcomeGuide');
  const isMessageRead = useAppSelector(selectors.app.getWelcomeGuideMessageReadStatus, assignmentId);
  const { location } = useAppSelector(selectors.getSearchListing, listingId);

  // If the server can't be reached, the stored guide is shown, because it contains the contacts for an emergency.
  const loadState = useLoad(
    sitter.loadAssignmentWelcomeGuide({ data: { id: assignmentId }, forceReload: true }),
    useAppSelector(selectors.getSitterOwnerWelcomeGuide, assignmentId),
  );
  useLoad(search.loadListing({ data: { id: listingId } }));
  const source = { side: 'sitter', assignmentId, listingId } as const;
  useLoad(getCategoryLoad('pets', source));
  useLoad(getCategoryLoad('neighbourhood', source));

  // The welcome message, too, is shown only if the guide is ready. Otherwise it could announce a guide that the sitter can't
  // read, for example after the sit was called off.
  const isReady = loadState === 'ready';
  return (
    <>
      {isReady ? (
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
      <SitterWelcomeGuideWelcomeMessage visible={isReady && !isMessageRead} assignmentId={assignmentId} />
    </>
  );
}
