import { useState } from 'react';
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
  isLoading: boolean;
  /** The popup says so itself: a toast lies in its shade. */
  hasFailed: boolean;
};

const { button, ...wordings } = texts.popup.switchingMembershipPlans;

/** Asks before a free account changes its type, and tells what becomes of the favourites. */
export function SwitchingMembershipPlansPopup(props: Props) {
  const { selectedMembershipType, newMembershipType, isLoading, hasFailed, ...popup } = props;
  // The switch changes the selected type while the popup still shows.
  const [from] = useState(selectedMembershipType);
  const wording = textFor(
    wordings,
    newMembershipType === 'combined' ? `${from}ToCombined` : newMembershipType,
  );
  return (
    <ConfirmationPopup
      {...popup}
      title={wording?.title}
      message={hasFailed ? texts.error.planNotSwitched : wording?.message}
      button={button}
      buttonsAreLoading={isLoading}
      look="darkPrimary"
    />
  );
}
