export const popup = {
  applyingToSit: {
    title: "You're ready, you're set, apply!",
    message:
      'You’re about to apply to sit for %s in %s during %s. All that’s left to do is click ‘OK’, how exciting!',
    button: 'OK',
  },
  archive: {
    title: 'No longer need this message?',
    message:
      'Click ‘OK’ to archive this message and we’ll store it safely away in your archive, just in case.',
    button: 'OK',
  },
  assignmentPaused: {
    title: 'It’s time to choose your sitter!',
    message:
      'Five sitters would love to sit for you, so we’ve paused applications while you decide. Want to hear from more? Decline the sitters who aren’t right for you, then unpause applications.',
    button: 'OK',
  },
  batchDeclineApplications: {
    title: 'Declining other offers',
    message:
      'Click ‘OK’ and we’ll let the sitters know they haven’t been selected this time. You’ll still be able to see your past messages.',
    button: 'OK',
  },
  cancelApplication: {
    title: 'Withdrawing application',
    message: "Can't do this sit? Just click ‘OK’ and we'll let the pet parent know.",
    button: 'OK',
  },
  cancelApplicationWithMessage: {
    title: 'Withdrawing application',
    message: "Can't do this sit? Just click ‘OK’ and we'll let the pet parent know.",
    button: 'OK',
  },
  cancelInvitation: {
    title: 'Cancelling without a notification message',
    message: 'The sitter will be notified that you are no longer needing a sitter',
    button: 'OK',
  },
  cancelInvitationWithMessage: {
    title: 'Cancelling with a notification message',
    message: 'The sitter will be notified that you are no longer needing a sitter',
    button: 'OK',
  },
  closingApplication: {
    title: 'Discard your application?',
    message: "You'll lose what you've done so far. If you change your mind you can apply for the sit again.",
    rightButton: 'Discard',
    leftButton: 'No thanks',
  },
  confirmAvailability: {
    title: 'Confirming availability',
    message:
      "Just click ‘OK’ to let the pet parents know you can make the new dates — they'll be so relieved!",
    button: 'Confirm',
  },
  confirmInvitation: {
    title: "You're ready, you're set, apply!",
    message:
      'You’re about to apply to sit for %s in %s during %s. All that’s left to do is click ‘OK’, how exciting!',
    button: 'OK',
  },
  confirmSit: {
    title: 'Agreeing to sit',
    message:
      'With this great sit comes great responsibility! Click ‘OK’ to confirm you’re ready and able to lovingly care for the pets and home.',
    button: 'OK',
  },
  confirmSitter: {
    title: 'Ask sitter to confirm',
    message:
      "You've nearly secured your sitter! Just click 'OK' to send them a confirmation request and then wait for their response.",
    button: 'OK',
  },
  createIncompleteMembershipPlanError: {
    title: 'Whoops! There was an error',
    message: 'Please give it another go',
    button: 'OK',
  },
  declineApplication: {
    title: 'Declining the application',
    message: 'The sitter will be notified that you’ve chosen not to go ahead this time.',
    button: 'OK',
  },
  declineApplicationWithMessage: {
    title: 'Declining application with a message',
    message: 'The sitter will be notified and will receive your message.',
    button: 'OK',
  },
  declineDateChange: {
    title: 'Withdrawing application',
    message:
      "Can't make the new dates? No worries! Just click ‘OK’ to withdraw your application and let the pet parent know.",
    button: 'OK',
  },
  declineDateChangeWithMessage: {
    title: 'Withdrawing application',
    message:
      "Can't make the new dates? No worries! Just click ‘OK’ to withdraw your application and let the pet parent know.",
    button: 'OK',
  },
  declineInvitation: {
    title: "Can't do this sit?",
    message: 'No worries! Just click ‘OK’ to let the pet parent know.',
    button: 'OK',
  },
  declineInvitationWithMessage: {
    title: "Can't do this sit?",
    message: 'No worries! Just click ‘OK’ to let the pet parent know.',
    button: 'OK',
  },
  declineSitConfirmation: {
    title: 'Declining sit confirmation ',
    message:
      'Changed your mind? No worries! Just click ‘OK’ to let the pet parent know you can’t sit for them.',
    button: 'OK',
  },
  declineSitConfirmationWithMessage: {
    title: 'Declining sit confirmation',
    message:
      'Changed your mind? No worries! Just click ‘OK’ to let the pet parent know and send them your message.',
    button: 'OK',
  },
  deleteDates: {
    title: 'No longer need a sitter?',
    message:
      'No worries! Just click ‘OK’ to remove the dates from your listing. Sitters will be notified and related chats will be saved.',
    button: 'OK',
  },
  listingNotLive: {
    title: 'Your listing is nearly there',
    message:
      'You can add your dates now, and sitters will be able to see them as soon as your listing goes live.',
    button: 'Awesome, add my dates',
  },
  listingNotLiveSimple: {
    title: 'Your listing is nearly there',
    message: 'We’re just giving it a quick check, and we’ll let you know as soon as it’s live.',
    button: 'Got it',
  },
  loginError: {
    title: 'Whoops! Login error',
    messageGeneric:
      "Please check your details, and give it another go. Don't have an account with us? Click 'OK' and then select 'I'm not a member yet'",
    messageUserNotFoundGoogle:
      "No user was found for that Google account. Don't have an account with us? Click 'OK' and then select 'I'm not a member yet'",
    messageGoogleEmailNotVerified:
      'The email for that google account could not be verified. Please try signing in or registering using a different method.',
    messageGoogleEmailMissing:
      'We did not receive your email address from google. Please try signing in again.',
    button: 'OK',
  },
  loginErrorPartial: {
    title: 'Your account isn’t quite ready',
    message:
      'It looks like you haven’t finished setting up your account. Please complete it on our website, then log in again.',
    button: 'OK',
  },
  networkError: {
    title: 'You seem to be offline',
    message: 'Please check your connection and give it another go.',
    button: 'OK',
  },
  noDatesInvitation: {
    title: 'Oops, you need to add your dates',
    message:
      'It seems you haven’t shared any dates to invite the sitter to. No worries, just click the button below to add some now.',
    messageWithPrivateDates:
      'You haven’t shared any dates to invite the sitter to. You can publish new dates now or even send them a private invite.',
    buttonAddDates: 'Add dates',
    buttonSendPrivateInvite: 'Send private invite',
  },
  ownerInviteWithoutConfirmedListing: {
    title: 'You can chat to the sitter as soon as your listing is live',
    message:
      'We’ll let you know when your listing is live. So you don’t have to search for this sitter later, click the little heart on their profile to add them to your favourites.',
    button: 'Got it',
  },
  ownerPublishDatesWithoutConfirmedListing: {
    title: 'We’ll let you know when your listing is live',
    message:
      "You won’t have to wait long — it usually takes up to 12 hours. As soon as your listing goes live, you'll be able to add dates for sitters to see.",
    button: 'Got it',
  },
  passwordResetSent: {
    title: 'Check your inbox',
    message:
      "We've sent instructions on how to reset your password to %s. Can't see it in your inbox? Please check your spam folder before trying again.",
    button: 'OK',
  },
  pauseDates: {
    title: 'Need time to decide?',
    message: 'Click ‘OK’ to pause applications for these dates. You can open them again whenever you like.',
    button: 'OK',
  },
  promoCodeInvalid: {
    title: 'Oops, code can’t be applied',
    message:
      'The code you’ve entered could have a tiny typo, be out of date, or not apply to your chosen plan. Please check your code and try again.',
    button: 'OK',
  },
  provideReview: {
    title: 'Welcome home, %s!',
    message:
      'We hope you’ve returned to a happy home and even happier pets. Once you’re unpacked and settled back in, why not leave a review for %s?',
    button: 'Leave a review',
  },
  publishDates: {
    title: 'It’s a date... nearly',
    message:
      'You’re about to publish your dates! As soon as you click ‘OK’, sitters will be able to see the dates and start to apply.',
    messageWhenListingIsNotComplete: 'Complete your listing so sitters can apply to your dates.',
    button: 'OK',
  },
  referAFriendCodeUnavailable: {
    title: 'Code name unavailable',
    message:
      'The name you selected unfortunatelly already exists. Please choose a different name for your personalised code.',
    button: 'OK',
  },
  registerError: {
    title: 'Whoops! Validation error',
    messageGeneric: 'Something went wrong. Give it another go or try logging in?',
    messageAlreadyCreatedEmail: 'You’ve already created an account using your email address. Try logging in.',
    messageAlreadyCreatedFacebook:
      'You’ve already created an account with Facebook. Try logging in with Facebook.',
    messageAlreadyCreatedFacebookElsewhere:
      'You’ve already created an account with Facebook. To log in here, get a password with “Forgot password?”.',
    messageAlreadyCreatedGoogle: 'You’ve already created an account with Google. Try logging in with Google.',
    button: 'OK',
  },
  removeListingFromFavourites: {
    title: 'Remove this listing?',
    message: 'Click ‘OK’ to take it out of your favourites. You can always add it again later.',
    button: 'OK',
  },
  removeProfileFromFavourites: {
    title: 'Remove this sitter?',
    message: 'Click ‘OK’ to take them out of your favourites. You can always add them again later.',
    button: 'OK',
  },
  requestFeedback: {
    title: 'Don’t forget to ask for feedback!',
    message: 'Feedback from sitters can help you to attract superstar sitters in the future.',
    button: 'Request feedback',
  },
  requestReview: {
    title: "Think you've done a great job? Don't forget to ask for a review",
    message: 'Great reviews from pet parents can help you secure future sits.  Go on, just ask...',
    button: 'Request a review',
  },
  respondToAFeedback: {
    title: 'Ready to publish your response?',
    message: "Your response will be visible on your profile. Press 'OK' if you are happy with your post.",
    button: 'OK',
  },
  respondToAReview: {
    title: 'Ready to publish your response?',
    message: "Your response will be visible on your profile. Press 'OK' if you are happy with your post.",
    button: 'OK',
  },
  resumeDates: {
    title: 'Ready for more applications?',
    message: 'Click ‘OK’ to open these dates again, so more sitters can apply.',
    button: 'OK',
  },
  saveDates: {
    title: 'Same sit, different dates',
    message:
      'Click ‘OK’ to save the new dates. We’ll notify sitters so they can check their diaries and reconfirm.',
    button: 'OK',
  },
  saveSavedSearchFilters: {
    title: 'Saving this search',
    message: 'Great search. Save it now to get notified of new matching sits.',
    button: 'OK',
    placeholder: 'New search name',
  },
  securityCode: {
    title: 'Where’s my security code?',
    message:
      'It’s the last three digits on the back of your card. On an American Express card, it’s the four digits on the front.',
    button: 'OK',
  },
  sendInvitation: {
    title: 'Ready to invite the sitter?',
    message: 'Click ‘OK’ to send the sitter an invite and then wait for them to apply.',
    button: 'OK',
  },
  shortlistSitter: {
    title: 'Could they be the one?',
    message:
      'Shortlist this sitter until you’ve made up your mind. Just click ‘OK’ to add a pin to their application, making them easier to find.',
    button: 'OK',
  },
  sitAgreed: {
    title: 'How exciting! You’re going to sit in %s!',
    button: 'Open sit page',
  },
  sitCompleted: {
    title: 'Congratulations, you completed a sit!',
    message:
      'We hope you had a wonderful experience and we can’t wait to hear all about it! We’re sure %s would appreciate your feedback too.',
    button: 'Share feedback',
  },
  sitConfirmation: {
    title: 'Whoa there, busy bee!',
    message:
      'We love your enthusiasm but these dates overlap with a sit you’ve already been confirmed for! If you go ahead and apply, please be sure you’re not letting anyone down.',
    button: 'Got it! Continue to confirm',
  },
  sitConfirmed: {
    title: 'Congratulations! Your sitter is confirmed',
    button: 'See this sit',
  },
  submitFeedback: {
    title: 'Ready to publish your feedback?',
    message: "Your feedback will be visible on %s’s profile. Press 'OK' if you are happy with your post.",
    button: 'Submit',
  },
  submitReview: {
    title: 'Ready to publish your review?',
    message: "Your review will be visible on %s’s profile. Press 'Submit' if you are happy with your post.",
    button: 'Submit',
  },
  switchingMembershipPlans: {
    housesitter: {
      title: 'Switching to a free sitter account',
      message:
        'Click ‘OK’ to switch. You’ll lose your favourite sitters, so if you’d like to keep them, a combined account could be a better fit.',
    },
    homeowner: {
      title: 'Switching to a free pet parent account',
      message:
        'Click ‘OK’ to switch. You’ll lose your favourite sits, so if you’d like to keep them, a combined account could be a better fit.',
    },
    homeownerToCombined: {
      title: 'Switching to a free combined account',
      message:
        'Click ‘OK’ to enjoy the best of both worlds. The sitters you’ve saved will stay in your favourites.',
    },
    housesitterToCombined: {
      title: 'Switching to a free combined account',
      message:
        'Click ‘OK’ to enjoy the best of both worlds. The sits you’ve saved will stay in your favourites.',
    },
    button: 'OK',
  },
  turnOffSmartAlertsPopup: {
    title: 'Sure you want to switch?',
    message:
      'Once you choose to receive a daily summary of listings from around the world instead of alerts specific to your favourite places, you won’t be able to switch back.',
    button: 'OK',
  },
  unarchive: {
    title: 'Bring this message back to life!',
    message: 'Just click ‘OK’ to remove this message from your archive and put it back into your inbox.',
    button: 'OK',
  },
  unconfirmApplication: {
    title: 'Cancelling confirmation request',
    message: 'If you are sure you want to cancel this confirmation request, just click ‘OK’.',
    button: 'OK',
  },
  unconfirmApplicationWithMessage: {
    title: 'Unconfirming with message',
    message: 'The sitter will be notified and will receive your message.',
    button: 'OK',
  },
  unconfirmAssignment: {
    title: 'Unconfirming without a message',
    message: 'The sitter will be notified that you no longer need them for these dates.',
    button: 'OK',
  },
  unconfirmAssignmentWithMessage: {
    title: 'Unconfirming with a message',
    message: 'The sitter will be notified and will receive your message.',
    button: 'OK',
  },
  unShortlistSitter: {
    title: 'Remove sitter from shortlist',
    message: 'You’ve made up your mind! Just click ‘OK’ to remove the pin from their application.',
    button: 'OK',
  },
};
