/*
 * Lists the owner's homes as buttons and passes the chosen one to the scene named in the route's
 * params. A home that is not approved leads to a dialog instead, and the owner stays on the list.
 * The caller can replace the title, the message and the wording of the buttons through the params.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { Screen } from '../../design/Screen';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { locationName } from '../../model/places';
import type { OwnerListing } from '../../model/records/listings';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';
import { OwnerPublishDatesWithoutConfirmedListingModal } from '../../widgets/WithoutConfirmedListingModal';

/** Lets the owner choose a home before dates are added or a sitter is invited. The scene for that then replaces this one. */
export function OwnerListingSelect({ params }: SceneProps<'OwnerListingSelect'>) {
  const testID = useScene('OwnerListing');
  const dispatch = useAppDispatch();
  // Identifies this scene's own route. It is sent along with the navigation action below, which
  // needs it to know which route to replace.
  const { key } = useRoute();
  const listings = useAppSelector(selectors.getOwnerListings);
  const [isModalVisible, setModalVisible] = useState(false);
  // Tied to `listings`, which the buttons are built from. If the list is empty, the page has its
  // texts but no buttons.
  const loadState = useLoad(actions.api.owner.loadListings(), listings);

  // The buttons look the same for every home, so approval is checked here, on the press. An
  // unapproved home returns early and nothing is navigated.
  function goToNextScene({ id: listingId, isApproved }: OwnerListing) {
    if (!isApproved) return setModalVisible(true);
    // `DatesNew` needs nothing but the home. Other scenes also get the params that the caller sent
    // along, and `listingId` is spread in last so that the owner's choice wins: with 4 in
    // `nextSceneParams` and home 7 pressed, the scene opens with 7.
    const next =
      params.nextScene === 'DatesNew'
        ? { scene: params.nextScene, params: { listingId } }
        : { scene: params.nextScene, params: { ...params.nextSceneParams, listingId } };
    dispatch(actions.app.navigation.navigateReset({ ...next, key }));
  }

  // Serves both ways out of the dialog, so success also just hides it and leaves the owner on the
  // list.
  const close = () => setModalVisible(false);
  // Default wording, used for each text that the params leave out. They are replaced one by one,
  // so a caller may change the title alone.
  const { title, message, button } = texts.modal.newDatesHomes;
  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView middle loadState={loadState} footerSize={Size.TopNavigation.TotalHeight}>
        <NavigationHeaderView grey borderOpacity={0} />
        <Spacer center padding={Size.Padding.Base} style={styles.apart}>
          <Title center darkGrey>
            {params.title ?? title}
          </Title>
          <Spacer bottom={Size.Padding.Small}>
            <Body center darkGrey>
              {params.message ?? message}
            </Body>
          </Spacer>
          {listings.map((listing) => (
            <Button
              key={listing.id}
              secondary
              darkGrey
              width={Size.ButtonWidth.Wide}
              lines={1}
              ellipsize="tail"
              icon="chevron-right"
              text={texts.format(params.buttonMessage ?? button, locationName(listing.location))}
              onPress={() => goToNextScene(listing)}
            />
          ))}
        </Spacer>
      </ScrollViewWithHeaderView>
      <OwnerPublishDatesWithoutConfirmedListingModal
        visible={isModalVisible}
        onClose={close}
        onSuccess={close}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ apart: { gap: Size.Padding.Small } });
