import { account } from './scene/account';
import { conversation } from './scene/conversation';
import { conversations } from './scene/conversations';
import { dashboard } from './scene/dashboard';
import { debug } from './scene/debug';
import { editDates } from './scene/editDates';
import { favouriteListings } from './scene/favouriteListings';
import { favouriteProfiles } from './scene/favouriteProfiles';
import { favourites } from './scene/favourites';
import { intro } from './scene/intro';
import { listing } from './scene/listing';
import { maintenance } from './scene/maintenance';
import { notifications } from './scene/notifications';
import { pet } from './scene/pet';
import { policiesAgreements } from './scene/policiesAgreements';
import { profile } from './scene/profile';
import { profileVerificationDetails } from './scene/profileVerificationDetails';
import { profileVerifications } from './scene/profileVerifications';
import { provideFeedback } from './scene/provideFeedback';
import { provideReview } from './scene/provideReview';
import { referAFriendCode } from './scene/referAFriendCode';
import { register } from './scene/register';
import { reviewAndReferences } from './scene/reviewAndReferences';
import { search } from './scene/search';
import { signUp } from './scene/signUp';
import { sitter } from './scene/sitter';
import { welcomeGuide } from './scene/welcomeGuide';

/** The texts of single scenes, by the name of the scene. */
export const scene = {
  dashboard,
  maintenance,
  account,
  conversation,
  conversations,
  debug,
  editDates,
  favourites,
  favouriteListings,
  favouriteProfiles,
  intro,
  listing,
  notifications,
  pet,
  policiesAgreements,
  profile,
  profileVerifications,
  profileVerificationDetails,
  provideFeedback,
  provideReview,
  register,
  referAFriendCode,
  reviewAndReferences,
  search,
  signUp,
  sitter,
  welcomeGuide,
};
