import { actions } from '../../../../actions/actions';
import { AppConfig } from '../../../../config/AppConfig';
import { Body } from '../../../../design/Body';
import { Loader } from '../../../../design/Loader';
import { Spacer } from '../../../../design/Spacer';
import { Size } from '../../../../design/tokens';
import { useAnimatedLayout } from '../../../../hooks/useAnimatedLayout';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { useLoad } from '../../../../hooks/useLoad';
import { useMustCompleteProfile } from '../../../../hooks/useMustCompleteProfile';
import { writtenText } from '../../../../model/messagePreview';
import { locationName } from '../../../../model/places';
import { selectors } from '../../../../selectors/selectors';
import { images } from '../../../../texts/assets';
import { texts } from '../../../../texts/texts';
import { AnimalRow } from '../../../../widgets/AnimalRow';
import { FastImage } from '../../../../widgets/FastImage';
import { imageTransformations } from '../../../../widgets/FastImage/imageService';
import { AssignmentApplication } from '../../shared/AssignmentApplication';
import { Box, CardFrame, type CardProps, Hairline, Heading } from './CardFrame';
import { useEntries, useEntriesWhere } from './entries';
import { isOpenInvitation } from './rules';

const CARD_WIDTH = AppConfig.window.width - 2 * Size.Padding.Base;
const IMAGE_ASPECT_RATIO = 6 / 11;
const IMAGE_HEIGHT = Math.floor(CARD_WIDTH * IMAGE_ASPECT_RATIO);
const PICTURE = { width: CARD_WIDTH, height: IMAGE_HEIGHT };

/** An owner's invitation as the sitter sees it: the home, the dates still to answer, and what the owner wrote. */
export function SitterConversationInvitation(card: CardProps) {
  const entries = useEntries(card.message);
  const open = useEntriesWhere('sitter', entries, isOpenInvitation);
  const isMissingRequiredInformation = useMustCompleteProfile();

  const id = entries[0]?.listingId ?? '';
  const listing = useAppSelector(selectors.getSearchListing, id);
  const loadState = useLoad(id ? actions.api.search.loadListing({ data: { id } }) : null, listing);
  useAnimatedLayout(loadState);

  const text = writtenText(card.message.body);
  if (!open.length && !text) return null;

  const picture = (
    <Spacer {...PICTURE}>
      {loadState === 'loading' ? (
        <Loader white />
      ) : (
        <FastImage
          {...PICTURE}
          source={listing.mainPhoto}
          placeholder={images.placeholderListing}
          transformation={imageTransformations.GOLDEN}
          uuid={`${card.message.id}-conversationInvitation`}
        />
      )}
    </Spacer>
  );
  return (
    <CardFrame {...card}>
      <Box picture={open.length > 0 && picture}>
        {open.length > 0 && (
          <>
            <Body grey>{locationName(listing.location, true)}</Body>
            {listing.animals?.length ? <AnimalRow grey animals={listing.animals} maxKinds={4} /> : null}
            <Hairline />
            {!isMissingRequiredInformation && <Heading>{texts.title.invitationDates}</Heading>}
            {open.map((entry) => (
              <AssignmentApplication {...entry} key={entry.id} isLast={entry === open.at(-1)} />
            ))}
            {text ? <Hairline top={0} /> : null}
          </>
        )}
        {text ? <Body darkGrey>{text}</Body> : null}
      </Box>
    </CardFrame>
  );
}
