import { View } from 'react-native';
import { actions } from '../../actions/actions';
import { ActionListItem } from '../../design/ActionListItem';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import type { TestID } from '../../design/base/useTestID';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { toMapPoint } from '../../model/geo';
import { locationName } from '../../model/places';
import type { Listing, Pet } from '../../model/records/listings';
import type { MapPoint } from '../../platform/map/types';
import { texts } from '../../texts/texts';
import { AnimalRow } from '../AnimalRow';
import { BodyWithReadMore } from '../BodyWithReadMore';
import { HomeMap } from '../HomeMap';
import { InventoryMembershipBlock } from '../InventoryMembershipBlock';
import { PetStrip } from '../PetStrip';
import type { PictureHeaderProps } from '../PictureHeader';
import { ListingLabels, listingHeader, PictureHeaderView } from '../PictureHeader';

type Props = Pick<PictureHeaderProps, 'title' | 'rightIcons' | 'rightText' | 'rightAction' | 'footerSize'> & {
  listing: Partial<Listing>;
  /** The rows under the introduction; `name` is for the test identifier. */
  links: readonly { name: string; label: string; onPress: () => void }[];
  petsTitle: string;
  onPetPress: (pet: Pet) => void;
  /** The point to show on the map if the home has no coordinates. Without either there is no map. */
  fallbackPoint?: MapPoint;
  testID: TestID;
};

const { Padding } = Size;

/** A home with its pets, as its owner and as sitters see it. */
export function ListingPage({
  listing,
  links,
  petsTitle,
  onPetPress,
  fallbackPoint,
  testID,
  ...header
}: Props) {
  const dispatch = useAppDispatch();
  const { location } = listing;
  const photos = listing.photos ?? [];
  const coordinates = location?.coordinates;
  const place = coordinates ? locationName(location, true) : '';
  const point = coordinates ? toMapPoint(coordinates) : fallbackPoint;

  const openPhoto = (index: number) =>
    dispatch(
      actions.app.navigation.modalNavigate({ scene: 'ImageGallery', params: { index, media: photos } }),
    );

  return (
    <PictureHeaderView
      {...header}
      sizes={listingHeader}
      photos={photos}
      onPhotoPress={openPhoto}
      labels={
        <ListingLabels publishedDate={listing.publishedDate} openAssignments={listing.openAssignments} />
      }
      avatar={listing.ownerAvatarPhoto}
      testID={testID}
    >
      <Spacer horizontal={Padding.Base} top={Padding.Tiny}>
        <Title darkGrey>{listing.title}</Title>
        {place ? <Body grey>{place}</Body> : null}
        {listing.animals?.length ? (
          <Spacer top={Padding.Tiny}>
            <AnimalRow animals={listing.animals} />
          </Spacer>
        ) : null}
        <Spacer top={listing.introduction ? Padding.Small : 0} bottom={Padding.Base}>
          <BodyWithReadMore darkGrey>{listing.introduction}</BodyWithReadMore>
        </Spacer>
        <Border lightestGrey />
      </Spacer>
      {links.map(({ name, ...link }) => (
        <View key={name}>
          <ActionListItem {...link} iconType="chevron-right" testID={testID(name, 'ActionListItem')} />
        </View>
      ))}
      <Spacer top={Padding.Big} />
      {listing.pets?.length ? (
        <>
          <Heading>{petsTitle}</Heading>
          <PetStrip pets={listing.pets} onPetPress={onPetPress} testID={testID} />
        </>
      ) : null}
      {point && (
        <Spacer bottom={Padding.Big}>
          <Heading>{texts.title.location}</Heading>
          <HomeMap id={String(listing.id)} point={point} title={place} />
        </Spacer>
      )}
      <Spacer horizontal={Padding.Base} bottom={Padding.Big}>
        <InventoryMembershipBlock
          title={texts.title.owner}
          name={listing.ownerName}
          avatarPhoto={listing.ownerAvatarPhoto}
          membershipTier={listing.ownerTier}
        />
      </Spacer>
    </PictureHeaderView>
  );
}

const Heading = ({ children }: { children: string }) => (
  <Spacer horizontal={Padding.Base} bottom={Padding.Small}>
    <Title darkGrey>{children}</Title>
  </Spacer>
);
