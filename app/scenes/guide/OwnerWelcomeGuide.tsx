/*
 * Loads the guide of a home along with the data its tabs need, then shows either the loading
 * state, the invitation to write a guide, or the tabs. With an `assignmentId` it also deals with
 * sharing: it loads the assignment, creates a guide for it if there is no status yet, and offers
 * the footer until the guide is published. Editing and creating both open a web page through
 * `write`.
 */
import { actions } from '../../actions/actions';
import { openWebPage } from '../../actions/everyday';
import { Screen } from '../../design/Screen';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { type PageDetails, webPages } from '../../model/webPages';
import { isReadyOrEmpty } from '../../selectors/app/progress';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { InventoryLoadingState } from '../../widgets/InventoryLoadingState';
import { OwnerWelcomeGuideCategory } from './categories/OwnerWelcomeGuideCategory';
import { GuideTabs } from './GuideTabs';
import { NoWelcomeGuide } from './NoWelcomeGuide';
import { ShareFooter } from './ShareFooter';
import { WELCOME_GUIDE_TABS, WELCOME_GUIDE_TABS_LISTING } from './tables';
import { getCategoryLoad, listingPayload } from './useGuide';

const { owner, search } = actions.api;

/** Lets an owner read the welcome guide of a home and share it with a sitter. The guide is written on the website. */
export function OwnerWelcomeGuide({ params }: SceneProps<'OwnerWelcomeGuide'>) {
  const { listingId, assignmentId, showWelcomeMessage = true } = params;
  const testID = useScene('OwnerWelcomeGuide');
  const dispatch = useAppDispatch();
  const guide = useAppSelector(selectors.getOwnerWelcomeGuide, listingId);
  // Stays undefined without an assignment, as when the guide is opened for the home alone.
  const status = useAppSelector((state) =>
    assignmentId ? selectors.getOwnerAssignment(state, assignmentId).welcomeGuideStatus : undefined,
  );

  const payload = listingPayload(listingId);
  // This state alone decides what the page shows; the results of the other loads aren't awaited.
  const loadState = useLoad(owner.loadWelcomeGuide(payload), guide);
  useLoad(search.loadListing({ data: { id: listingId } }));
  useLoad(getCategoryLoad('pets', { side: 'owner', listingId }));
  useLoad(getCategoryLoad('neighbourhood', { side: 'owner', listingId }));
  // The owner may have shared the guide on the website.
  useLoad(assignmentId ? owner.loadAssignment({ data: { id: assignmentId, listingId } }) : null);
  // Waits until the guide has loaded or turned out to be empty, and passes null in all other
  // cases. Once the assignment has a status, the condition no longer holds, so no further guide is
  // requested.
  useLoad(
    assignmentId && !status && isReadyOrEmpty(loadState)
      ? owner.createAssignmentWelcomeGuide({ data: { assignmentId } })
      : null,
  );

  const write = (page: PageDetails, title: string) => dispatch(openWebPage(page, { title }));

  const create = () => write(webPages.DASHBOARD, texts.title.myGuide);
  // Has to come after all the hooks above, since React needs them to run in the same order on
  // every render.
  if (loadState !== 'ready') {
    return <InventoryLoadingState loadState={loadState} noData={<NoWelcomeGuide onCreatePress={create} />} />;
  }
  // The footer needs an assignment to share with and goes away once `publishedAt` is set.
  // `GuideTabs` restricts it further to the message tab.
  return (
    <Screen testID={testID()}>
      <GuideTabs
        tabs={showWelcomeMessage ? WELCOME_GUIDE_TABS : WELCOME_GUIDE_TABS_LISTING}
        title={texts.title.myWelcomeGuide}
        navigationHeaderProps={{
          rightText: texts.button.edit,
          rightButtonProps: { darkGreyText: true },
          rightAction: () => write(webPages.EDIT_WELCOME_GUIDE(listingId), texts.title.myGuideEdit),
        }}
        renderCategory={(category) => (
          <OwnerWelcomeGuideCategory category={category} listingId={listingId} assignmentId={assignmentId} />
        )}
        welcomeFooter={
          assignmentId && !status?.publishedAt ? <ShareFooter assignmentId={assignmentId} /> : null
        }
      />
    </Screen>
  );
}
