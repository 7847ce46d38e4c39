/*
 * Presents a sitter with photo, verification, name, location and, if there is a score, a row of
 * stars. `starsOf` picks both the number and the icon, so that the stars also show whether the
 * score comes from reviews or from references.
 */
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { locationName } from '../../../model/places';
import type { Profile } from '../../../model/records/profiles';
import { AvatarWithVerification } from '../../../widgets/AvatarWithVerification';
import { StarRating } from '../../../widgets/StarRating';

/** The average score of the owners' reviews. Without reviews, that of the references. */
function starsOf({
  reviewsCount,
  reviewsAverageScore,
  referencesCount,
  referencesAverageScore,
}: Partial<Profile>) {
  // Both the count and the score must be above zero. Three reviews without an average therefore
  // fall through to the references, and two references with 4.5 give 4.5 with the icon for
  // references.
  if (reviewsCount && reviewsAverageScore) return { icon: 'review', rating: reviewsAverageScore };
  if (referencesCount && referencesAverageScore) return { icon: 'reference', rating: referencesAverageScore };
  // Without a score the whole row is left out, since five empty stars would look like a bad
  // rating.
  return null;
}

/** The sitter who is about to be invited. */
export function Invitee({ profile }: { profile: Partial<Profile> }) {
  // The icon's name also yields that of the unfilled star, such as `review-outline`, so both
  // variants must exist for each name used above.
  const stars = starsOf(profile);
  return (
    <Spacer center vertical={Size.Padding.Base}>
      <AvatarWithVerification
        big
        noFlex
        photo={profile.sitterAvatarPhoto}
        verificationLevel={profile.verificationLevel}
      />
      <Title center darkGrey>
        {profile.sitterName}
      </Title>
      <Body small grey center>
        {locationName(profile.location, true)}
      </Body>
      {stars && (
        <Spacer top={Size.Padding.Tiny}>
          <StarRating
            rating={stars.rating}
            maxStars={5}
            selectIcon={stars.icon}
            unSelectIcon={`${stars.icon}-outline`}
            selectIconColor={Palette.Quaternary.color()}
            unSelectIconColor={Palette.Quaternary.color()}
            starSize={Size.Icon.Small}
            interItemSpacing={Size.Padding[0.5]}
          />
        </Spacer>
      )}
    </Spacer>
  );
}
