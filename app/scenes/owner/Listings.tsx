/*
 * Lists the owner's homes and passes the chosen one on to another scene. The caller can name that
 * scene in `forwardScene` and add params for it in `sceneProps`; without a name the choice leads
 * to `Listing`. The rows come from the store, while `useLoad` requests the listings and gives the
 * state of the page.
 */
import { View } from 'react-native';
import { actions } from '../../actions/actions';
import { ActionListItem } from '../../design/ActionListItem';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';

/** Lets an owner of several homes choose a listing. The scene `forwardScene` then replaces this one. */
export function Listings({ params: { forwardScene = 'Listing', sceneProps } }: SceneProps<'Listings'>) {
  const testID = useScene('OwnerListings');
  const dispatch = useAppDispatch();
  // The key identifies this page in the navigation, and `choose` passes it on so that this page is
  // the one replaced.
  const { key } = useRoute();
  const listings = useAppSelector(selectors.getOwnerListings);
  const loadState = useLoad(actions.api.owner.loadListings(), listings);

  function choose(id: string) {
    // The id goes in under two names because scenes differ in what they read: `Listing` takes
    // `id`, `AssignmentConversation` takes `listingId`. `sceneProps` is spread last and wins: for
    // the home '7' with `sceneProps` of `{ listingId: '8' }` the result is id '7' and listingId
    // '8'.
    const params = { id, listingId: id, ...sceneProps };
    dispatch(actions.app.navigation.navigateReset({ scene: forwardScene, params, key }));
  }

  return (
    <ScrollViewWithHeaderView
      loadState={loadState}
      footerSize={Size.BottomNavigation.AbsoluteHeight}
      testID={testID()}
    >
      <NavigationHeaderView grey />
      {listings.map(({ id, location }, position) => (
        <View key={id}>
          <ActionListItem
            id={id}
            label={texts.format(texts.modal.pleaseSelectListing.button, location?.name)}
            iconType="chevron-right"
            noBorder={position === listings.length - 1}
            onPress={choose}
          />
        </View>
      ))}
    </ScrollViewWithHeaderView>
  );
}
