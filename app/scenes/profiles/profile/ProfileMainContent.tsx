/*
 * Puts together a sitter's profile from top to bottom: name and rating, links to reviews and
 * verifications, pictures, and the detailed sections. Rating and verification are derived from the
 * profile before rendering, and whatever is missing drops out along with its row. It keeps no
 * state and does not navigate; presses go to the parent through callbacks.
 */
import { StyleSheet } from 'react-native';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Button } from '../../../design/Button';
import type { IconName } from '../../../design/Icon';
import { Icon } from '../../../design/Icon';
import { Row } from '../../../design/Row';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { locationName } from '../../../model/places';
import { getProfileName } from '../../../model/profiles';
import type { Profile } from '../../../model/records/profiles';
import { texts } from '../../../texts/texts';
import { StarRating } from '../../../widgets/StarRating';
import { ProfileDetails } from './ProfileDetails';
import { ProfileGallery } from './ProfileGallery';
import { ratingOf, verificationLabel } from './profileFacts';

type Props = {
  /**
   * Partial, because fields may be absent; title, place, rating and verification are each checked
   * before they are rendered.
   */
  profile: Partial<Profile>;
  onReviewsPress: () => void;
  onVerificationsPress: () => void;
  onViewAvailabilityPress: () => void;
};

const { Padding } = Size;

/** The main content of a sitter's profile, both for owners and for the sitter. */
export function ProfileMainContent({ profile, ...props }: Props) {
  const place = locationName(profile.location, true);
  // Null if there is no score to show, which hides the stars and the reviews row together. Three
  // reviews with an average of 0, for instance, show neither.
  const rating = ratingOf(profile);
  const verification = verificationLabel(profile);
  // The empty stars use the rating's icon name plus '-outline', so a new icon in `ratingOf` needs
  // an outlined twin. The reviews row keeps its own icon, and its count includes references even
  // when the score comes from reviews alone. The border between the two rows is drawn only if both
  // are present.
  return (
    <>
      <Spacer horizontal={Padding.Base}>
        <Spacer center top={Padding.Small} bottom={Padding.Base} style={styles.apart}>
          <Title center darkGrey>
            {getProfileName(profile)}
          </Title>
          {profile.title ? (
            <Body center darkGrey>
              {profile.title}
            </Body>
          ) : null}
          {place ? (
            <Body center grey>
              {place}
            </Body>
          ) : null}
          {rating && (
            <StarRating
              rating={rating.score}
              selectIcon={rating.icon}
              unSelectIcon={`${rating.icon}-outline`}
              starSize={Size.Icon.Smaller}
              interItemSpacing={Padding[0.5]}
            />
          )}
        </Spacer>
        <Border lightestGrey />
        {rating && (
          <LinkRow
            icon="review"
            label={texts.scene.profile.actionListItems.reviews}
            count={rating.count}
            onPress={props.onReviewsPress}
          />
        )}
        {rating && verification && <Border lightestGrey />}
        {verification && <LinkRow icon="check" label={verification} onPress={props.onVerificationsPress} />}
      </Spacer>
      <ProfileGallery sitterAvatarPhoto={profile.sitterAvatarPhoto} photos={profile.photos} />
      <ProfileDetails profile={profile} onViewAvailabilityPress={props.onViewAvailabilityPress} />
    </>
  );
}

type LinkRowProps = { icon: IconName; label: string; count?: number; onPress: () => void };

/**
 * The label takes the free width and thereby pushes count and chevron to the right edge. A count
 * of 0 is left out like a missing one; the ternary keeps the 0 itself from being rendered outside
 * a text element.
 */
const LinkRow = ({ icon, label, count, onPress }: LinkRowProps) => (
  <Row>
    <Button bigger square stretch noBackground style={styles.link} onPress={onPress}>
      <Row middle style={styles.linkParts}>
        <Icon name={icon} size={Size.Icon.Big} color={Palette.Primary.color()} />
        <Body bold flex darkGrey>
          {label}
        </Body>
        {count ? <Body grey>{count}</Body> : null}
        <Icon name="chevron-right" size={Size.Icon.Small} color={Palette.Utility.Grey.color()} />
      </Row>
    </Button>
  </Row>
);

const styles = StyleSheet.create({
  apart: { gap: Padding.Tiny },
  link: { alignItems: 'stretch', paddingHorizontal: 0 },
  linkParts: { gap: Padding.Small },
});
