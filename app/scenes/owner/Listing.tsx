/*
 * Collects an owner's listing from several places in the store and hands it to the shared
 * `ListingPage`. The listing decides whether the page can be shown; pets, photos and open dates
 * are merged into it and may fill in later, as their requests finish. The component supplies the
 * actions of the page too: editing opens the website, while feedback, long texts and pets open
 * other scenes of the app.
 */
import { actions } from '../../actions/actions';
import { openWebPage } from '../../actions/everyday';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useLoadState } from '../../hooks/useProgress';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { webPages } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { InventoryLoadingState } from '../../widgets/InventoryLoadingState';
import { detailLinks } from '../../widgets/ListingPage/detailLinks';
import { ListingPage } from '../../widgets/ListingPage/ListingPage';

const { modal, modalNavigate, modalPush } = actions.app.navigation;

/** An owner's own listing, with a button to edit it on the website. */
export function Listing({ params: { id } }: SceneProps<'Listing'>) {
  const testID = useScene('OwnerListing');
  const dispatch = useAppDispatch();
  const listing = useAppSelector(selectors.getListing, id);
  const listingPets = useAppSelector(selectors.getOwnerListingPets, id);
  const petDetails = useAppSelector(selectors.getOwnerListingPetsDetails, id);
  const photos = useAppSelector(selectors.getOwnerListingPhotos, id);
  const openAssignments = useAppSelector(selectors.getOwnerListingOpenAssignments, id);
  const { latitude, longitude } = useAppSelector(selectors.app.getLocation);
  useLoad(actions.app.owner.loadListing({ data: { id } }));
  // The load is started through the `app` action above, but the state comes from the `api` request
  // for the same listing. The pets and the dates below have no part in this state, so a slow or
  // failed request for them doesn't hold back the page.
  const loadState = useLoadState(actions.api.owner.loadListing({ data: { id } }), listing);
  useLoad([
    actions.api.owner.loadListingPets({ data: { listingId: id } }),
    // The open dates need a load of their own, because those in the store survive a reload of the listing.
    actions.api.owner.loadListingOpenAssignments({ data: { listingId: id } }),
  ]);

  // The check of `listing` also tells TypeScript that it exists from here on. All hooks are above,
  // so their order stays the same whether or not the page is ready.
  if (loadState !== 'ready' || !listing) return <InventoryLoadingState loadState={loadState} />;

  // Keeps the order of the listing's pets and swaps in the detailed record where there is one.
  // With pets 1 and 2 and details for 2 alone, the result is the short record of 1 and the
  // detailed record of 2, so no pet is missing while details load.
  const pets = listingPets.map((pet) => petDetails.find((details) => details.id === pet.id) ?? pet);

  // Opens the editor of this listing as a modal web page. `getEditListing` is given the id as a
  // string.
  const edit = () =>
    dispatch(
      openWebPage(webPages.getEditListing(String(id)), {
        by: 'modal',
        title: texts.title.myListingEdit,
      }),
    );

  return (
    <Screen testID={testID()}>
      <ListingPage
        listing={{ ...listing, pets, photos, openAssignments }}
        rightText={texts.button.edit}
        rightAction={edit}
        footerSize={Size.BottomNavigation.AbsoluteHeight}
        links={[
          {
            name: 'SitterAndFeedback',
            label: texts.button.sittersAndFeedback,
            onPress: () => dispatch(modalPush({ scene: 'OwnerListingFeedbacks' })),
          },
          ...detailLinks(id, (params) => dispatch(modal({ scene: 'ListingDetails', params }))),
        ]}
        petsTitle={texts.title.myPets}
        onPetPress={(pet) => dispatch(modalNavigate({ scene: 'OwnerListingPet', params: pet }))}
        fallbackPoint={latitude && longitude ? { latitude, longitude } : undefined}
        testID={testID}
      />
    </Screen>
  );
}
