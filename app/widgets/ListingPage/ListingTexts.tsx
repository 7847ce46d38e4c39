import type { ReactNode } from 'react';
import { LIST_ITEM_ICONS } from '../../design/icon/listItemIcons';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import type { ListingDetailsParams } from '../../model/navigation/params/common';
import type { Listing } from '../../model/records/listings';
import { textFor } from '../../texts/textFor';
import { texts } from '../../texts/texts';
import { FeatureLabels } from '../FeatureLabel';
import { TitledSection } from '../TitledSection';

type Props = {
  listing: Partial<Listing>;
  /** Which of the two parts to show. */
  parts: ListingDetailsParams;
  homeTitle: string;
  /** Shown in place of a part for which the owner has written nothing. */
  empty?: ReactNode;
};

const amenityLabel = (key: string) => ({
  text: textFor(texts.scene.listing.amenities, key),
  icon: textFor(LIST_ITEM_ICONS, key),
});

/** The long texts of a listing: about the home and its location, and about what the sitter is to do. */
export function ListingTexts({ listing, parts, homeTitle, empty }: Props) {
  const { home, amenities, features, responsibilities } = listing;

  const part = (hasContent: unknown, sections: ReactNode) =>
    (!hasContent && empty) || (
      <Spacer horizontal={Size.Padding.Base} top={Size.Padding.Small}>
        {sections}
      </Spacer>
    );

  return (
    <>
      {parts.homeAndLocation &&
        part(
          home || amenities?.length || features,
          <>
            {home ? <TitledSection title={homeTitle} text={home} /> : null}
            {amenities?.length ? (
              <TitledSection title={texts.title.factsAndFeatures}>
                <FeatureLabels labels={amenities.map(amenityLabel)} />
              </TitledSection>
            ) : null}
            {features ? <TitledSection title={texts.title.aboutTheLocation} text={features} /> : null}
          </>,
        )}
      {parts.responsibilities &&
        part(
          responsibilities,
          <TitledSection title={texts.title.responsibilities} text={responsibilities} />,
        )}
    </>
  );
}
