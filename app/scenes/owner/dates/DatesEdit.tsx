import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Linear } from '../../../design/animation/layoutAnimations';
import { Button } from '../../../design/Button';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useLoad } from '../../../hooks/useLoad';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import { changedFields } from '../../../model/changedFields';
import type { SceneProps } from '../../../model/navigation/params/index';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { CheckboxGroup } from '../../../widgets/CheckboxGroup';
import { confirmationPopup } from '../../../widgets/ConfirmationPopup';
import { InventoryLoadingState } from '../../../widgets/InventoryLoadingState';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { AddEditDates } from './AddEditDates';
import { datesOf } from './chosenDates';

const SaveDatesPopup = confirmationPopup('saveDates', 'darkPrimary');
const DeleteDatesPopup = confirmationPopup('deleteDates', 'darkPrimary');

const AVAILABLE_DATES_ITEMS = ['isApproximateDates'] as const;

type Values = { startDate?: string; endDate?: string; isApproximateDates: boolean };

/** Lets an owner move open dates, mark them as approximate, or delete them. */
export function DatesEdit({ params }: SceneProps<'DatesEdit'>) {
  const testID = useScene('OwnerDatesEdit');
  const { key } = useRoute();
  const { assignmentId, listingId, deleteEnabled = true } = params;
  const { loadListing, loadOpenAssignments, updateListingOpenAssignment, removeListingOpenAssignment } =
    actions.api.owner;
  const sit = useAppSelector(selectors.app.getAssignmentForEditing, assignmentId);
  const listing = useAppSelector(selectors.getListing, listingId);
  const loadState = useLoad(
    [loadListing({ data: { id: listingId } }), loadOpenAssignments()],
    sit && listing,
  );

  const stored = {
    startDate: sit?.startDate,
    endDate: sit?.endDate,
    isApproximateDates: Boolean(sit?.isApproximateDates),
  };
  // Only the fields that the owner has changed here. They stay when the stored values change, because an earlier save may
  // still be in flight.
  const [chosen, choose] = useState<Partial<Values>>({});
  const values: Values = { ...stored, ...chosen };
  const change = (fields: Partial<Values>) => choose({ ...chosen, ...fields });
  const changes = changedFields(values, stored);
  const haveDatesChanged = 'startDate' in changes || 'endDate' in changes;
  // Both dates are sent even if only one has changed. Otherwise the other one might remain from an earlier save that has
  // reached the server although its reply was lost.
  const period = haveDatesChanged && { startDate: values.startDate, endDate: values.endDate };

  // With `callerScene`, saving closes only this editor. Deleting also closes the page of the dates.
  const save = updateListingOpenAssignment({
    data: { ...changes, ...period, id: assignmentId, listingId },
    callerScene: key,
  });
  const { onPress: sendSave, isLoading: isSaving } = useSend(save);
  const [sent, setSent] = useState<string>();
  const saving = useConfirmation(() => {
    setSent(JSON.stringify(values));
    sendSave();
  });
  // The save has reached the server, but its reply was lost. The button stays: when it is pressed again, the app finds
  // the dates saved, reports success and closes the page.
  const isSavedWithoutReply = sent === JSON.stringify(stored);

  const remove = removeListingOpenAssignment({ data: { listingId, id: assignmentId, sit } });
  const { onPress: sendRemoval, isLoading: isDeleting } = useSend(remove);
  const deleting = useConfirmation(sendRemoval);

  const { isNarrow } = AppConfig;
  const width = isNarrow ? Size.ButtonWidth.Smaller : Size.ButtonWidth.Small;

  function tick(checked: readonly string[]) {
    LayoutAnimation.configureNext(Linear);
    change({ isApproximateDates: checked.includes('isApproximateDates') });
  }

  if (loadState !== 'ready') return <InventoryLoadingState loadState={loadState} />;
  return (
    <AddEditDates
      assignmentId={assignmentId}
      title={texts.title.editYourDates}
      dates={datesOf(values)}
      onDatesChange={change}
      testID={testID()}
    >
      <Spacer horizontal={Size.Padding.Base}>
        <CheckboxGroup
          primaryColor
          greyBorder
          greyText
          items={AVAILABLE_DATES_ITEMS.map((id) => ({ id, text: texts.scene.editDates[id] }))}
          checked={AVAILABLE_DATES_ITEMS.filter((id) => values[id])}
          onStateChange={tick}
        />
      </Spacer>
      <PinnedFooter style={{ gap: isNarrow ? Size.Padding.Small : Size.Padding.Base }}>
        {deleteEnabled && (
          <Button
            secondary
            primaryColor
            disabled={isSaving}
            horizontal={Size.Padding.Tiny}
            isLoading={isDeleting}
            text={texts.button.deleteDates}
            width={width}
            onPress={() => deleting.ask()}
          />
        )}
        {(isSavedWithoutReply || Object.keys(changes).length > 0) && (
          <Button
            primaryColor
            disabled={isDeleting}
            horizontal={Size.Padding.Tiny}
            isLoading={isSaving}
            text={texts.button.saveChanges}
            width={width}
            onPress={() => saving.ask()}
          />
        )}
      </PinnedFooter>
      <SaveDatesPopup {...saving.popup} />
      <DeleteDatesPopup {...deleting.popup} />
    </AddEditDates>
  );
}
