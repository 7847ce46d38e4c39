import type { ListingDetailsParams } from '../../model/navigation/params/common';
import type { Id } from '../../model/records/common';
import { texts } from '../../texts/texts';

/** The two rows of a listing's page that open its long texts. */
export const detailLinks = (id: Id, open: (params: ListingDetailsParams) => void) => [
  {
    name: 'HomeAndLocation',
    label: texts.button.homeAndLocation,
    onPress: () => open({ id, homeAndLocation: true }),
  },
  {
    name: 'Responsibilities',
    label: texts.button.responsibilities,
    onPress: () => open({ id, responsibilities: true }),
  },
];
