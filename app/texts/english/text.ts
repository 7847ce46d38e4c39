const emptyGuide =
  'It’s looking a bit bare around these parts! Click ‘Edit’ to add details to your Welcome Guide.';

export const text = {
  aYear: '%s / year',
  threeMonths: '%s / 3 months',
  aMonth: '%s / month',
  acceptedPaymentMethods: 'Visa, Mastercard, American express & Apple pay',
  addDatesAndFindYourSitter: 'Add your dates and find the sitter your pets will love.',
  addMoresDatesSelectDates: "No problem! Just select the dates you'd like to add.",
  addYourTripDatesToFindSitter: 'Start by selecting the dates you need a sitter.',
  ageInYears: '%s years',
  agreedToSitYourHomeAndPets: {
    0: 'agreed to sit your home',
    _: 'agreed to sit your home & pets',
  },
  alreadyApplied: 'Already applied',
  alreadyConfirmed: 'Already confirmed',
  alreadyInvited: 'Already invited',
  aTripIsDue: 'Surely a trip is due? Add your dates and we’ll help you find a sitter.',
  autoRenewal: {
    0: 'Auto-renew: inactive',
    1: 'Auto-renew: active',
  },
  availabilityCalendarInfo: 'Available on these dates — get in touch to find out if they can sit for you',
  averageReviewRate: 'Average review rate',
  batchNotifyUnconfirmedApplicants:
    'We’ll let the other applicants down gently. Would you like to send them a message too?',
  cancelApplication: 'Cancel application',
  cancellingApplication:
    'We’re sure the pet parent would appreciate a short line about why you’re cancelling your application.',
  cancellingApplicationAction: 'Would you like to send a message?',
  cancellingInvitation:
    "We're sure the sitter would be happy to get a short line dropped as to why you are cancelling your invitation.",
  cancellingInvitationAction: 'Would you like to send this a notification message?',
  combinedNewcomer:
    'Going away, or fancy a new adventure? Add your dates to find a sitter, or start searching for a sit.',
  combinedAddDates: 'Planning a trip? Add your dates and sitters can start to apply.',
  confirmedFor: 'Confirmed for',
  conversationNoLongerAvailable: 'Conversation no longer available.',
  currentCode: 'Your current code',
  dateChangeNotification: 'You applied for %s. The dates of this sit have changed. Are you still available?',
  dateChangeNotificationNoOldDates: 'The dates of this sit have changed. Are you still available?',
  dateChangeOwnerInfo:
    'You tweaked the dates! We’ll let sitters know to check their diaries and see if they’re still available.',
  /** Depends on how many of the chosen dates are still open. */
  datesNoLongerOpen: {
    0: 'These dates are no longer open.',
    _: 'Some of the dates you chose are no longer open.',
  },
  declineBeforeReopening: "Please decline the sitters who aren't right for you before reopening applications",
  decliningApplication:
    'We’re sure the sitter would appreciate a short line about why they weren’t the right match. It’ll help with their next application.',
  decliningApplicationAction: 'Would you like to send a message?',
  decliningDateChange:
    'The pet parent is hoping you can still make it. A short line about why the new dates don’t work will help them plan what to do next.',
  decliningDateChangeAction: 'Would you like to send a message?',
  decliningInvitation:
    'The pet parent thought you’d be a great match for their pets. A short line about why you can’t make it would be a kind touch.',
  decliningInvitationAction: 'Would you like to send a message?   ',
  decliningSitConfirmation:
    'The pet parent chose you to care for their home and pets. They’d be grateful for a short line about why you can’t make it.',
  decliningSitConfirmationAction: 'Would you like to send a message?',
  emptyFavouritesSits:
    'Next time you see a sit which you like the look of, tap the heart and it will be saved here',
  emptyFavouritesSitters:
    'If you’ve got a go-to sitter or spotted someone you think your pets will love, tap the heart on their profile and they will be saved here',
  emptyFavouritesSavedYourListing: 'Don’t worry, when a sitter saves your sit they will appear here.',
  expiredMemberDashboard:
    'Time flies when you’re having fun! It seems it’s time to renew your annual subscription.',
  expiresIn: 'Expires %s',
  expiredOn: 'Expired on %s',
  externalAccountLinked:
    'We promise we’ll protect your data, only using it to create your account & provide the best possible experience.',
  feedbackReceived: 'Feedback received',
  feedbackRequested: 'Feedback requested',
  feedbackRequestMessage:
    '%s would love to hear how you got on. Could you spare a minute to leave some feedback?',
  feedbackYouReceived: 'Feedback for you',
  forgottenPasswordText:
    "No worries! Just enter your email address below and we'll send you instructions to help you reset it.",
  freeMonthsSubject: 'Your Friend %s Has Invited You To Join Kindlewick!',
  helpAndSupportText:
    'You’ll find answers to most questions in our Help Center. Can’t see yours? Give us a call and we’ll happily help.',
  appFeedbackBodyParagraph1:
    'We’re always working to make the app better for you and your pets, and your ideas are a big part of that.',
  appFeedbackBodyParagraph2:
    'Spotted something that isn’t quite right, or thought of something you’d love to see? Drop us a line, give us a call or take a look at our Help Center.',
  highAndLowStars: 'If the sitter really shone, be sure to shower them with stars!',
  highAndLowThumbs: 'Had a great time? Give the pet parents and their pets plenty of thumbs up!',
  iDontMind: 'I don’t mind',
  inviteAFriendText:
    "Share your unique link with a friend and treat them to 25% off. You'll get 2 months membership free, too.",
  emailReferInputText: "Your friend's email address",
  listingRemindersText:
    'When’s dinner time? Which day do the bins go out? Add a few reminders to the calendar and your sitter will know just what to do, and when.',
  listings: 'Listings',
  loading: 'Loading...',
  noApplicants: 'No applicants',
  noAvailableDates: 'Currently not in need of a sitter',
  reviewingApplications: 'Reviewing applications',
  noMessages: 'No messages',
  memberSince: {
    1: 'Member since %(month)s %(year)d.',
    _: 'Members since %(month)s %(year)d.',
  },
  membershipExtendedUntil: 'Membership extended until %s',
  monthsOfFreeMembershipText: {
    1: 'month of free membership! Keep spreading the word, %(name)s!',
    _: 'months of free membership! Keep spreading the word, %(name)s!',
  },
  myDiscountCode: 'My discount code',
  myDiscountCodeWithPersonalization: 'My personalised discount code',
  noActiveDates: 'No active dates',
  noApplicationsYet:
    'There are no applicants yet, but don’t give up! Why not reach out to a sitter or spruce up your listing with a few more photos?',
  noFeedbackYet: 'Looks like there is no feedback yet.',
  noFeedbackYetListing:
    "It looks like %s hasn't searched for a sitter before. Could you be the first one to lend them a helping hand to care for their home and pets?",
  noSavedSearchesYet:
    'Don’t waste valuable exploring time reapplying filters or typing in your top locations. Next time you look for a sit using your favourite search settings, just click ‘Save’ and we’ll store them in here for you.',
  noReviewsOrReferencesYet: {
    1: "It seems %(name)s hasn't received any reviews or references yet, but hey, we all have to start somewhere!",
    _: "It seems %(name)s haven't received any reviews or references yet, but hey, we all have to start somewhere!",
  },
  noApplications: 'No applications.',
  noArchive: 'Nothing in your archive',
  noConfirmedSits: 'No confirmed sits',
  noDeleted: 'No deleted dates',
  noDetailsInWelcomeGuide:
    "Whoops, the pet parent must have missed this bit! If you'd like these details, be sure to ask them.",
  noFeedbackProvided: 'No feedback given yet',
  noInvitations: 'No invitations',
  noListingDetails:
    'It’s looking a bit bare around these parts! Why not spruce up your listing by adding more details?',
  noListingsResults:
    "We couldn't find sits in %s. Try adjusting your filters or dates or check out nearby listings.",
  noListingsResultsNoLocation:
    'Why not try widening your search a little? With so many amazing pets and places awaiting your visit, you’re sure to find a sit.',
  noNotifications: "Nothing to see here! You're all caught up on your notifications for now.",
  noPastDates: 'No past dates',
  noPreference: 'No preference',
  noProfilesResults:
    'There are no available sitters in %s, but not to worry. Sitters from near and far are happy to travel to you, so why not widen your search?',
  noProfilesResultsNearby:
    'Not to worry: many sitters are happy to travel, so why not look a little further afield?',
  noProfilesResultsNoLocation:
    'No sitters match just now, but don’t worry. Try changing a filter or two, as many sitters are happy to travel.',
  noResults: 'No search results this time, sorry!',
  noWelcomeGuide: emptyGuide,
  noWelcomeGuideCreated:
    'Your Welcome Guide tells your sitter everything they need to know to look after your home and pets, from feeding times to the wifi password.',
  noWelcomeGuideCreatedMeta:
    'You can create your guide on our website. Once it’s ready, you’ll find it here to read and share.',
  noWelcomeGuideData: emptyGuide,
  notRated: 'Not rated',
  notificationsText:
    'Choose which notifications you’d like on your phone. You can change your mind whenever you like.',
  notificationsPartialText:
    'Choose what you’d like to hear from us about. You can change your mind whenever you like.',
  numberOfDatesBeenAway: "times I've been away",
  occupations: '%s and %s',
  ownerAddDates: 'Going away? Add your dates so sitters can start to apply.',
  openApplicationsCount: {
    1: 'one open application',
    _: '%d open applications',
  },
  otherApplicantsNotification:
    'Other sitters who applied would love to be notified that you’ve found a sitter.',
  ownerNewcomer:
    'Add the dates you’ll be away and meet sitters who can’t wait to look after your home and pets.',
  pastSitFor: 'Past sit for',
  pleaseSelectDates: 'First things first! Please pick or add the dates you’d like the sitter to stay.',
  pleaseSelectDatesForPrivate:
    'Please pick or add the dates you’d like the sitter to stay. Psst! Click ‘Add private’ to add dates exclusively for this sitter.',
  privateDates: 'Private dates',
  privateInvitationNotification: 'When would you like the sitter to stay?',
  profiles: 'Profiles',
  referenceType: '%s reference',
  referFriendsNativeShareMessage:
    'I love being part of Kindlewick, where pets stay happy at home while their people travel. Join with my link and you’ll get 25% off your membership:',
  shareListing: {
    subject: 'Check out this house sit!',
    message: 'Check out this sit in %s on Kindlewick',
  },
  shareOwnProfile: {
    subject: 'Check out my house sitter profile!',
    message: 'Check out my house sitter profile in %s on Kindlewick',
  },
  shareProfile: {
    subject: 'Check out this house sitter profile!',
    message: 'Check out this house sitter profile in %s on Kindlewick',
  },
  shareReferAFriendCode: 'Use code %s to get 25%% off membership and start your own adventure!',
  reviewGiven: 'Review given',
  reviewReceived: 'Review of you',
  reviewRequested: 'Review requested',
  reviewRequestMessage:
    '%s would love a review from you. Could you spare a minute to write a few words about their stay?',
  reviewYouveGivenToSitter: 'Your review of the sitter',
  requested: 'requested',
  satForMe: 'sat for me',
  satForMeDuring: 'sat for me during',
  satThisHomeAndPets: {
    0: 'cared for this home',
    _: 'cared for this home & its pets',
  },
  searchBottomSubCopyPaidMember:
    'Save any sits which catch your eye to be notified when they become available again',
  searchBottomSubCopyPartialMember: 'Join now to not miss out when these sits become available again',
  selectCurrency: 'Select currency',
  selectDates: 'Select your dates',
  selectDatesToApply: 'Select dates to apply',
  sitConfirmedInformation:
    'Have a look at your sit assignment page where you can get all the details on the location and pets, communicate with the pet parent and ask for a Welcome Guide ',
  sitsComplete: 'Sits complete',
  sitsCompleteCount: {
    0: 'no sits',
    1: 'sit complete',
    _: 'sits complete',
  },
  sitterNeededFor: 'Sitter needed for',
  sitterNewcomer:
    'Ready for your first adventure? Start searching, and you’ll find your applications and confirmed sits here.',
  sitterNewcomerTitle: 'No sits confirmed yet!',
  sittersLookedAfterMyPetsAndHome: {
    0: 'sitters have cared for my home',
    _: 'sitters have cared for my pets & home',
  },
  takeALookAtTheWelcomeGuide: 'Take a look at the Welcome Guide',
  thisUserIsInactive: 'Inactive for now',
  unconfirmingApplication:
    "You are unconfirming %s's application. We are sure the sitter would love to be notified about this. Any feedback on why they weren't considered would be well appreciated for their future sit-search.",
  unconfirmingApplicationAction: 'Would you like to send a notification message?',
  unconfirmingAssignment:
    'You are cancelling the sitter you have booked for %s. We are sure the sitter would want to be notified about this. Any feedback on why you changed your mind would be appreciated to help adjust their plans.',
  unconfirmingAssignmentAction: 'Would you like to send a notification message?',
  vetAdviceLineText:
    'Worried about a pet in your care? Talk it through with a qualified vet, any time of the day or night. It’s all part of your membership.',
  vetAdviceLineTextMeta: 'The advice is free, but your phone company may charge you for the call.',
  view: 'View',
  yourFeedback: 'Feedback from you',
  youHaveAlreadyConfirmedAnotherSitter: 'You have already confirmed a sitter for this date',
  youSentASitConfirmationRequestToSitter:
    'Exciting stuff! You’ve sent a confirmation request to this sitter.',
  welcomeGuideFirstMessage:
    'Full of everything you need for a successful sit, the Welcome Guide is a must-read.',
};
