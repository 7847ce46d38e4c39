/*
 * Shows a home to a sitter, with links to its feedbacks, texts and pets, and a bar for choosing
 * dates. The listing is selected and loaded by the same id, and the page appears once the load is
 * ready. The params can switch off the bar and the link to the feedbacks.
 */
import { actions } from '../../actions/actions';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useMembership } from '../../hooks/useMembership';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { locationName } from '../../model/places';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { InventoryLoadingState } from '../../widgets/InventoryLoadingState';
import { detailLinks } from '../../widgets/ListingPage/detailLinks';
import { ListingPage } from '../../widgets/ListingPage/ListingPage';
import { PINNED_FOOTER_HEIGHT } from '../../widgets/PinnedFooter';
import { ApplicationAssignmentsSelector } from '../applications/shared/ApplicationAssignmentsSelector/ApplicationAssignmentsSelector';
import { useHeartIcon, useShareIcon } from './headerIcons';

const { modalNavigate, modalPush } = actions.app.navigation;

/** The height of the bar with the dates: that of the navigation bar at the top, or more if the button needs it. */
const BAR_ROOM = Math.max(Size.TopNavigation.TotalHeight + Size.SafeArea.Bottom, PINNED_FOOTER_HEIGHT);

/** The public page of a home, with the bar from which a sitter applies for its dates. */
export function SitterOwnerListing({ params }: SceneProps<'SitterOwnerListing'>) {
  const { disableAssignmentSelector, disableFeedbacksAndSitters } = params;
  // In links and pushes, the id may be a number.
  const id = String(params.id);
  const testID = useScene('Listing');
  const dispatch = useAppDispatch();
  const { isSitter, isPartialMember } = useMembership();
  const listing = useAppSelector(selectors.getSearchListing, id);
  const loadState = useLoad(actions.api.search.loadListing({ shadowUpdate: true, data: { id } }), listing);
  // The location is read before the load state is checked, because the icons come from hooks and
  // can't wait behind the return below. The selector therefore has to give an object even for a
  // listing that hasn't loaded.
  const rightIcons = [
    ...useHeartIcon('sitter', id),
    useShareIcon('listing', { id, location: listing.location }),
  ];

  if (loadState !== 'ready') return <InventoryLoadingState loadState={loadState} />;

  // This link is used only if the listing has past assignments. A missing list and an empty one
  // both leave it out, as their length is undefined or 0.
  const feedbacks = {
    name: 'FeedbacksAndSitters',
    label: texts.button.feedbackAndSitters,
    onPress: () => dispatch(modalPush({ scene: 'SitterListingFeedbacks', params: { listingId: id } })),
  };

  // The title is set only for a home with coordinates. The bar needs the ownerId that comes with
  // the listing, and a viewer who is a sitter or a partial member; others see the page alone. The
  // condition ends in null because a chain of && could hand an empty ownerId to React Native,
  // which accepts text only inside Text.
  return (
    <Screen testID={testID()}>
      <ListingPage
        listing={listing}
        title={listing.location?.coordinates && locationName(listing.location)}
        rightIcons={rightIcons}
        links={[
          ...(listing.pastAssignments?.length && !disableFeedbacksAndSitters ? [feedbacks] : []),
          ...detailLinks(id, (parts) =>
            dispatch(modalNavigate({ scene: 'SitterOwnerListingDetails', params: parts })),
          ),
        ]}
        petsTitle={texts.title.pets}
        onPetPress={(pet) => dispatch(modalNavigate({ scene: 'SitterOwnerListingPet', params: pet }))}
        footerSize={disableAssignmentSelector ? Size.SafeArea.Bottom : BAR_ROOM}
        testID={testID}
      />
      {!disableAssignmentSelector && listing.ownerId && (isSitter || isPartialMember) ? (
        <ApplicationAssignmentsSelector listingId={id} ownerId={listing.ownerId} />
      ) : null}
    </Screen>
  );
}
