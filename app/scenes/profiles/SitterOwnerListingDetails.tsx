/*
 * Selects a listing by the id in the params, loads it, and shows those of its texts that the
 * params ask for. The scroll view receives the load state, so there is no early return here.
 */
import { actions } from '../../actions/actions';
import { Size } from '../../design/tokens';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { ListingTexts } from '../../widgets/ListingPage/ListingTexts';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';

/** The long texts of a listing, for sitters: about the home and its location, or about the responsibilities. */
export function SitterOwnerListingDetails({ params }: SceneProps<'SitterOwnerListingDetails'>) {
  const testID = useScene('ListingDetails');
  // The id is used as it comes, without the conversion to a string that the listing page makes.
  // The selector and the load must receive the same one, or the page would wait for one listing
  // and show another.
  const listing = useAppSelector(selectors.getSearchListing, params.id);
  const loadState = useLoad(actions.api.search.loadListing({ data: { id: params.id } }), listing);
  return (
    <ScrollViewWithHeaderView loadState={loadState} footerSize={Size.SafeArea.Bottom} testID={testID()}>
      <NavigationHeaderView grey />
      <ListingTexts listing={listing} parts={params} homeTitle={texts.title.aboutThisHome} />
    </ScrollViewWithHeaderView>
  );
}
