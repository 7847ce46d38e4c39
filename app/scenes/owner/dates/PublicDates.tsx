/*
 * Lets an owner pick a range and publish it for one listing. The page first waits for the listing,
 * then `AddEditDates` supplies the confirmed range, which brings up the publish button. That
 * button only opens a popup; the request goes out once the popup is confirmed. Nothing is kept
 * outside the component's state until then, so leaving earlier discards the range.
 */
import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { Button } from '../../../design/Button';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useLoad } from '../../../hooks/useLoad';
import { useRoute } from '../../../hooks/useRoute';
import { useSend } from '../../../hooks/useSend';
import type { SceneTarget } from '../../../model/navigation/params';
import type { Id } from '../../../model/records/common';
import { isReadyOrEmpty } from '../../../selectors/app/progress';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { confirmationPopup } from '../../../widgets/ConfirmationPopup';
import { InventoryLoadingState } from '../../../widgets/InventoryLoadingState';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { AddEditDates } from './AddEditDates';
import type { ChosenDates } from './chosenDates';

/**
 * Created once, outside the component: a component type made during rendering would be a new one
 * each time, and React would remount the popup.
 */
const PublishDatesPopup = confirmationPopup('publishDates', 'darkPrimary');

type Props = {
  /** Default: the owner's first listing. */
  listingId?: Id;
  title: string;
  description: string;
  /** The scene that opens after publishing. Without it the page only closes. */
  next?: SceneTarget;
  testID?: string;
};

/** New dates that every sitter can see and apply for. */
export function PublicDates({ listingId, next, ...page }: Props) {
  const { key } = useRoute();
  const { loadListing, loadListings, createListingOpenAssignment } = actions.api.owner;
  const listing = useAppSelector(selectors.getListing, listingId);
  // With an id only that listing is loaded, otherwise the owner's listings, since the default
  // can't be known before.
  const loadState = useLoad(listingId ? loadListing({ data: { id: listingId } }) : loadListings(), listing);
  const isApproved = useAppSelector(selectors.app.getOwnerHasOneOrMoreApprovedListing);
  const [dates, setDates] = useState<ChosenDates | null>(null);

  // With this `callerScene`, publishing closes only this page. Otherwise it would also close the pages of an invitation to
  // which this page belongs.
  const publish = listing
    ? createListingOpenAssignment({
        next,
        callerScene: key,
        data: { ...dates, listingId: listing.id },
      })
    : null;
  // The action is rebuilt in each render, even while `dates` is null, whose spread adds no fields.
  // It can't be sent in that state, because the button that leads to it appears only with dates. A
  // null action, for want of a listing, disables the button.
  const { onPress: send, isLoading } = useSend(publish);
  const publishing = useConfirmation(send);

  // An empty result passes too, so `listing` may still be undefined below this line.
  if (!isReadyOrEmpty(loadState)) return <InventoryLoadingState loadState={loadState} />;
  return (
    <AddEditDates {...page} dates={dates} onDatesChange={setDates}>
      {dates && (
        <PinnedFooter>
          <Button
            primaryColor
            disabled={!publish}
            isLoading={isLoading}
            text={texts.button.publishDates}
            onPress={() => publishing.ask()}
          />
        </PinnedFooter>
      )}
      <PublishDatesPopup
        {...publishing.popup}
        hideLeftButton={!isApproved}
        message={isApproved ? undefined : texts.popup.publishDates.messageWhenListingIsNotComplete}
      />
    </AddEditDates>
  );
}
