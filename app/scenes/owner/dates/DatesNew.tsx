/*
 * Chooses the title of the publishing page and leaves the rest to `PublicDates`. The home's
 * location appears in the title only if the owner has more than one listing.
 */
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params/index';
import { locationName } from '../../../model/places';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { PublicDates } from './PublicDates';

/** Lets an owner publish new dates. */
export function DatesNew({ params: { listingId } }: SceneProps<'DatesNew'>) {
  const testID = useScene('OwnerDatesNew');
  const listing = useAppSelector(selectors.getListing, listingId);
  const hasSeveralHomes = useAppSelector(selectors.getOwnerListings).length > 1;
  // False for an owner with a single home, which selects the general title. The listing may be
  // undefined at first, since `PublicDates` does the loading.
  const place = hasSeveralHomes && locationName(listing?.location);

  return (
    <PublicDates
      listingId={listingId}
      title={place ? texts.format(texts.title.myHomeLocation, place) : texts.title.goingAway}
      description={texts.text.addYourTripDatesToFindSitter}
      testID={testID()}
    />
  );
}
