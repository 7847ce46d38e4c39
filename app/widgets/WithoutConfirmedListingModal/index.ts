export {
  OwnerInviteWithoutConfirmedListingModal,
  OwnerPublishDatesWithoutConfirmedListingModal,
} from './WithoutConfirmedListingModal';
