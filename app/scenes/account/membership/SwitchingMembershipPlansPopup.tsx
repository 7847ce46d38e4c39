/*
 * Chooses the wording of a confirmation popup from the current and the new membership type, and
 * leaves visibility and both callbacks to the parent.
 */
import type { MembershipType } from '../../../model/enums';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { ConfirmationPopup } from '../../../widgets/ConfirmationPopup';

type Props = {
  visible: boolean;
  onCancel: () => void;
  onConfirmation: () => void;
  selectedMembershipType: MembershipType | undefined;
  newMembershipType: MembershipType;
};

const { button, ...wordings } = texts.popup.switchingMembershipPlans;

/** Asks for confirmation before a free account changes its type, and explains what happens to the favourites. */
export function SwitchingMembershipPlansPopup(props: Props) {
  const { selectedMembershipType, newMembershipType, ...popup } = props;
  // Only a switch to combined depends on the current type: from housesitter the key is
  // `housesitterToCombined`, while a switch to homeowner looks up plain `homeowner`.
  const wording = textFor(
    wordings,
    newMembershipType === 'combined' ? `${selectedMembershipType}ToCombined` : newMembershipType,
  );
  return (
    <ConfirmationPopup
      {...popup}
      title={wording?.title}
      message={wording?.message}
      button={button}
      variant="darkPrimary"
    />
  );
}
