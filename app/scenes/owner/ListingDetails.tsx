/*
 * Shows selected texts of one listing, taken from the search data and not from the owner's own
 * records. The route's params have two uses: their `id` picks the listing to load, and as `parts`
 * they go to `ListingTexts`, which also gets a message for the case that there is nothing to show.
 */
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { ListingTexts } from '../../widgets/ListingPage/ListingTexts';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { NoData } from '../../widgets/NoData';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';

/**
 * Computed once, when the module is loaded. It is the window without the top navigation and two
 * paddings: a window of 800, a bar of 100 and a padding of 24 would give 652. The message for an
 * empty page thus gets the visible space and not just a line at the top.
 */
const EMPTY_HEIGHT = AppConfig.window.height - Size.TopNavigation.TotalHeight - 2 * Size.Padding.Big;

/** The long texts of an owner's listing, as sitters see them. */
export function ListingDetails({ params }: SceneProps<'ListingDetails'>) {
  const testID = useScene('Listing');
  const listing = useAppSelector(selectors.getSearchListing, params.id);
  const loadState = useLoad(actions.api.search.loadListing({ data: { id: params.id } }), listing);

  const empty = (
    <Spacer height={EMPTY_HEIGHT}>
      <NoData text={texts.text.noListingDetails} />
    </Spacer>
  );
  return (
    <ScrollViewWithHeaderView loadState={loadState} footerSize={Size.SafeArea.Bottom} testID={testID()}>
      <NavigationHeaderView grey />
      <ListingTexts listing={listing} parts={params} homeTitle={texts.title.aboutMyHome} empty={empty} />
    </ScrollViewWithHeaderView>
  );
}
