import { images } from '../texts/assets';
import { texts } from '../texts/texts';
import { ConfirmationModal } from './ConfirmationModal';

type Props = { visible: boolean; onClose: () => void; onSuccess: () => void };

type Wording = { title: string; message: string; button: string };

const NotLiveYet = ({ title, message, button, ...modal }: Props & Wording) => (
  <ConfirmationModal
    {...modal}
    image={images.emptyStateCat}
    title={title}
    text={message}
    buttonText={button}
    buttonProps={{ primaryColor: true }}
  />
);

/**
 * Explains to an owner that sitters can be invited only once a listing is approved. The parent has to hide it in both
 * `onClose` and `onSuccess`.
 */
export const OwnerInviteWithoutConfirmedListingModal = (props: Props) => (
  <NotLiveYet {...props} {...texts.popup.ownerInviteWithoutConfirmedListing} />
);

/** Explains to an owner that dates can be added only to an approved listing. */
export const OwnerPublishDatesWithoutConfirmedListingModal = (props: Props) => (
  <NotLiveYet {...props} {...texts.popup.ownerPublishDatesWithoutConfirmedListing} />
);
