/*
 * Tells an owner that there are no dates to offer, and passes on which kind of dates to add
 * instead. Private dates are offered only if the caller allows them.
 */
import { Size } from '../../../design/tokens';
import { texts } from '../../../texts/texts';
import { ConfirmationModal } from '../../../widgets/ConfirmationModal';

type DatesScene = 'DatesNewPublicInvitation' | 'DatesNewPrivateInvitation';

type Props = {
  visible: boolean;
  hasPrivateInvite: boolean;
  onClose: () => void;
  onRequested: (scene: DatesScene) => void;
};

const { title, message, messageWithPrivateDates, buttonAddDates, buttonSendPrivateInvite } =
  texts.popup.noDatesInvitation;

/**
 * The ids are names of pages, so the id of the pressed button already says what to open.
 */
const PUBLIC = { id: 'DatesNewPublicInvitation', text: buttonAddDates } as const;
const PRIVATE = { id: 'DatesNewPrivateInvitation', text: buttonSendPrivateInvite } as const;
const width = Size.ButtonWidth.Wide;

/** Replaces the choice of dates if the listing has none. */
export function NoDatesInvitationModal({ visible, hasPrivateInvite, onClose, onRequested }: Props) {
  // Buttons and their properties correspond by position, so the private button has to stay second.
  // Any id other than the private one leads to the public dates.
  return (
    <ConfirmationModal
      visible={visible}
      title={title}
      text={hasPrivateInvite ? messageWithPrivateDates : message}
      buttons={hasPrivateInvite ? [PUBLIC, PRIVATE] : [PUBLIC]}
      buttonsProps={[
        { width, primaryColor: true, icon: hasPrivateInvite ? 'add' : 'chevron-right' },
        { width, accentColor: true, icon: 'chevron-right' },
      ]}
      onSuccess={(id) => onRequested(id === PRIVATE.id ? PRIVATE.id : PUBLIC.id)}
      onClose={onClose}
    />
  );
}
