import { actions } from '../../../../actions/actions';
import { Button } from '../../../../design/Button';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { useEditProfile } from '../../../../hooks/useEditProfile';
import { useMustCompleteProfile } from '../../../../hooks/useMustCompleteProfile';
import { selectors } from '../../../../selectors/selectors';
import { texts } from '../../../../texts/texts';

type Props = { listingId: string; selectedAssignments: readonly string[]; closeSelector: () => void };

/** Begins the application for the ticked dates. If the sitter's profile is incomplete, opens its editor instead. */
export function ApplyButton({ listingId, selectedAssignments: assignments, closeSelector }: Props) {
  const dispatch = useAppDispatch();
  const mustCompleteProfile = useMustCompleteProfile();
  const editProfile = useEditProfile();
  const hasSatBefore = useAppSelector(selectors.app.getSitterHasEverHadAConfirmedAssignment);

  function apply() {
    closeSelector();
    if (mustCompleteProfile) return editProfile();
    dispatch(actions.app.sitter.updateApplication({ data: { listingId, assignments } }));
    const scene = hasSatBefore ? 'ApplicationMessage' : 'ApplicationGuidance';
    dispatch(actions.app.navigation.modal({ scene, params: { listingId } }));
  }

  const { completeProfileToApply, applyToSit } = texts.button;
  return (
    <Button primaryColor text={mustCompleteProfile ? completeProfileToApply : applyToSit} onPress={apply} />
  );
}
