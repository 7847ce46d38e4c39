/**
 * Holds the English wording for the account area: checkout and card payment, the code of conduct,
 * the settings menu, membership plans, notification choices and the personal details form. Texts
 * are plain strings grouped by screen and then by role, and many groups repeat the member kinds
 * homeowner, housesitter and combined as keys, so one kind can pick its wording in several places.
 * Values that vary are left as printf-style placeholders, filled by position. This sentence is
 * shared by the month and day trial promos, so an edit changes both. Its first %s is the trial's
 * end date and its second the currency, in that order.
 */
const trialRenewal =
  'Your free trial ends on %s. Your annual membership starts the same day, unless you cancel before then. All amounts are shown in %s.';

/**
 * Placeholders must keep their number and order: copyNoPromo takes price, renewal date and
 * currency, while copyWithFreePromo takes none. In printf notation %% prints one percent sign, so
 * discount with 20 reads "20% discount applied". Number keys are counts and _ words the remaining
 * ones: daysFreeTrial has its own text for 1, and 14 with _ gives "14 days free trial". Strings
 * ending in a space, such as "Pay with ", leave room for text placed after them, so trimming would
 * join the words. The 7-character password minimum is stated in both the placeholder and the
 * error; change them together.
 */
export const account = {
  checkout: {
    agreements: {
      termsAndConditions: 'Yes, I agree to the ',
      termsAndConditionsLink: 'Terms & Conditions',
    },
    buttons: {
      applyADiscountCode: 'Apply a discount code',
      payWithACreditCard: 'Pay with a credit card',
      payWithNativePayIOS: 'Pay with ',
      enterCreditCardDetails: 'Enter credit card details',
      continueWith: 'Continue with ',
      continueWithFreeMembership: 'Continue with free membership',
    },
    title: {
      yourInformation: 'Your information',
      yourPlan: 'Your plan',
    },
    plans: {
      homeowner: 'Pet parent membership',
      housesitter: 'Sitter membership',
      combined: 'Combined membership',
    },
    description: {
      startingPrice: 'from %s',
      aYear: '%s / year',
      threeMonths: '%s / 3 months',
      aMonth: '%s / month',
      monthsFreeTrial: {
        1: 'One month free trial',
        2: 'Two months free trial',
        3: 'Three months free trial',
        4: 'Four months free trial',
        5: 'Five months free trial',
        6: 'Six months free trial',
        7: 'Seven months free trial',
        8: 'Eight months free trial',
        9: 'Nine months free trial',
        _: '%d months free trial',
      },
      daysFreeTrial: {
        1: '1 day free trial',
        _: '%d days free trial',
      },
      freeYear: 'Free year',
      ageAgreement: 'By continuing, you confirm that you’re 18 or over.',
      afterTrialExpires: 'After trial: %s a year',
      copyNoPromo:
        'Your first year is %s. Your membership then renews each year, starting on %s, and you can turn this off whenever you like. All amounts are shown in %s.',
      copyWithPromo:
        'With your discount, your first year is %s. Your membership then renews each year at the full price, starting on %s, and you can turn this off whenever you like. All amounts are shown in %s.',
      copyWithFreePromo:
        'Your first year is on us. Your membership then renews each year at the full price, and you can turn this off whenever you like.',
      copyWithTrialMonthsPromo: {
        _: trialRenewal,
      },
      copyWithTrialDaysPromo: {
        _: trialRenewal,
      },
    },
    labels: {
      name: 'Name',
      surname: 'Surname',
      zip: 'Postcode',
      country: 'Country',
      phoneNumber: 'Phone number',
    },
    errorLabels: {
      name: 'Please enter your name',
      surname: 'Please enter your surname',
      zip: 'Please enter your postcode',
      country: 'Please select your country',
    },
    promoCode: {
      discount: '%d%% discount applied',
      credit: '%s credit applied',
      freeMonths: {
        _: 'You have a %d month free trial',
      },
      freeDays: {
        _: 'You have a %d day free trial',
      },
      free: '100% discount applied',
    },
  },
  checkoutPayment: {
    buttons: {
      continueWithFreeTrial: 'Start my free trial',
      purchaseMyMembership: 'Buy my membership',
    },
    title: {
      paymentDetails: 'Payment details',
      securePayments: 'Secure payments',
    },
    plans: {
      homeowner: 'Pet parent membership',
      housesitter: 'Sitter membership',
      combined: 'Combined membership',
    },
    description: {
      aYear: '%s / year',
      cards: 'We accept Visa, Mastercard and American Express.',
    },
    labels: {
      nameOnCard: 'Name on card',
      cardNumber: 'Card number',
      expiryDate: 'Expiry date',
      securityCode: 'Security code',
    },
    errorLabels: {
      nameOnCard: 'Please enter the name on your card',
      cardNumber: 'Please enter a valid card number',
      expiryDate: 'Please enter a valid expiry date',
      securityCode: 'Please enter a valid security code',
    },
  },
  checkoutPromoCode: {
    labels: {
      code: 'Discount code',
    },
    buttons: {
      applyCode: 'Apply code',
    },
  },
  codeOfConduct: {
    header:
      'This is our code of conduct. Kindlewick works because we trust one another with the things we love most: our pets and our homes. That’s why we ask every member to make these promises.',
    genericSection:
      'I’ll treat every member of our community with kindness and respect, whoever they are and however they live.',
    housesitter: {
      title: 'For sitters – when house and pet sitting',
      sections: [
        'I’ll be honest about myself and my experience, so pet parents can choose with confidence.',
        'I’ll only apply for sits that I’m free to do, and once I’ve agreed to one I’ll see it through.',
        'I’ll put the pets first, keep to their routines and give them all the company they need.',
        'I’ll look after the home as if it were my own, and leave it as clean and tidy as I found it.',
        'I’ll respect the family’s privacy, and check with them before inviting anyone else into their home.',
        'I’ll stay in touch during the sit, and tell the pet parents straight away if a pet is unwell or something goes wrong.',
        'I’ll never ask to be paid for a sit. A free place to stay and some furry company are thanks enough.',
      ],
    },
    homeowner: {
      title: 'For pet parents – when finding a sitter',
      sections: [
        'I’ll describe my home, my pets and what they need honestly, even the muddy paws and early mornings.',
        'I’ll only add dates when I really need a sitter, and reply to everyone who applies.',
        'I’ll get to know my sitter before I confirm them, with a chat, a video call or a meeting.',
        'Once I’ve confirmed a sitter I’ll stick to our plans, and if something changes I’ll tell them straight away.',
        'I’ll make sure my home is safe, clean and ready to welcome a guest.',
        'I’ll leave clear instructions, enough food and supplies, and the details of my vet and someone to call in an emergency.',
        'I’ll let my sitter know about any cameras around my home, and never have one where they’d expect privacy.',
        'I’ll cover the costs of caring for my pets, including any visits to the vet.',
        'I’ll never ask a sitter to pay for their stay, or to do more than we agreed.',
      ],
    },
    combined: {
      section1:
        'I’ll be honest about myself, my home and my pets, so everyone can choose with confidence.\n\nI’ll treat every member with kindness and respect, whoever they are and however they live.',
      section2:
        'When I sit, I’ll put the pets first and keep to their routines.\n\nI’ll look after the home as if it were my own, and see through every sit I’ve agreed to.',
      section3:
        'When I go away, I’ll leave a clean and safe home, clear instructions and all that my pets need.\n\nI’ll stick to the plans I’ve made with my sitter, and tell them straight away if something changes.',
    },
    button: 'Got it!',
  },
  customer: {
    form: {
      label: {
        email: "Member's email",
      },
      placeholder: {
        email: 'member@example.com',
      },
      error: {
        email: 'Enter a valid email',
      },
    },
  },
  feedback: {
    feedbackIProvided: "Feedback I've given",
    myFeedback: 'My feedback',
  },
  reviews: {
    myReviews: 'My reviews',
    reviewsIProvided: "Reviews I've given",
  },
  sections: {
    debug: 'Debug',
    myVerifications: 'My verifications',
    referFriends: 'Refer friends',
    helpAndSupport: 'Help & Support',
    communityForum: 'Community Forum',
    feedback: 'Feedback',
    guidelinesAndForms: 'Guidelines & Forms',
    myApplicationsTemplate: 'My applications template',
    myCalendarReminders: 'My Calendar reminders',
    myTimelineAndBadges: 'My timeline & badges',
    myWelcomeGuide: 'My Welcome Guide',
    reviews: 'Reviews',
    settings: 'Settings',
    vetAdviceLine: 'Vet Advice Line',
    appFeedback: 'Have feedback on the app?',
    viewAndEditListing: {
      0: 'View & edit listing',
      1: 'View & edit listing',
      _: 'View & edit listings',
    },
    viewAndEditProfile: 'View & edit profile',
    howKindlewickWorks: 'How it works',
    allMembershipPlans: 'Explore all memberships',
    accountDetails: 'Account',
    membership: 'My membership',
    notifications: 'Notifications',
    termsAndConditions: 'Terms & conditions',
    privacyPolicy: 'Privacy policy',
    version: 'Version %s.%s',
    loginAsCustomer: 'Log in as a member',
    logout: 'Logout',
    logoutAsCustomer: 'Log out of member account',
  },
  membership: {
    tieredNames: {
      combined: {
        premium: 'Premium combined',
        standard: 'Standard combined',
        basic: 'Basic combined',
        classic: 'Combined',
      },
      owner: {
        premium: 'Premium pet parent',
        standard: 'Standard pet parent',
        basic: 'Basic pet parent',
        classic: 'Pet parent',
      },
      sitter: {
        premium: 'Premium sitter',
        standard: 'Standard sitter',
        basic: 'Basic sitter',
        classic: 'Sitter',
      },
    },
    homeAndPetOwnerUpgradeMessage:
      'Fancy sitting for other members too? Upgrade to a combined membership and you can do both.',
    homeAndPetSitterUpgradeMessage:
      'Need someone to look after your own pets too? Upgrade to a combined membership and you can do both.',
    partialOwnerExplanationPartOne:
      'With your free account you can create a listing, browse sitters and save your favourites.',
    partialOwnerExplanationPartTwo:
      'Ready to find your sitter? With an annual membership you can invite sitters, chat to them and go away as often as you like.',
    partialSitterExplanationPartOne:
      'With your free account you can create a profile, browse sits and save your favourites.',
    partialSitterExplanationPartTwo:
      'Ready for your first adventure? With an annual membership you can apply to as many sits as you like, all around the world.',
    partialCombinedExplanationPartOne:
      'With your free account you can create a listing and a profile, browse sits and sitters, and save your favourites.',
    partialCombinedExplanationPartTwo:
      'Ready to get going? With an annual membership you can find sitters for your pets and apply to sits all around the world.',
  },
  allMembershipPlans: {
    getMembershipButtons: {
      homeowner: 'Get pet parent membership',
      housesitter: 'Get sitter membership',
      combined: 'Get combined membership',
    },
    renewMembershipButtons: {
      homeowner: 'Renew as pet parent',
      housesitter: 'Renew as sitter',
      combined: 'Renew as combined',
    },
    switchMembershipButtons: {
      homeowner: 'Switch to pet parent',
      housesitter: 'Switch to sitter',
      combined: 'Switch to combined',
    },
    planDescriptions: {
      homeowner: 'Find kind sitters to look after your home and pets whenever you’re away.',
      housesitter: 'Stay in homes around the world, with pets for company.',
      combined: 'Find sitters for your own pets, and sit for others too.',
    },
    homeowner: 'Pet parent membership',
    housesitter: 'Sitter membership',
    combined: 'Combined membership',
    moreAboutThisButton: 'More about this',
    navigationCurrencyActionText: 'Currency',
  },
  membershipPlanDetails: {
    whatYouWillLove: "What you'll love...",
    planDescriptions: {
      homeowner: 'A year of worry-free travel, while your pets stay happy at home.',
      housesitter: 'A year of free places to stay, with a furry welcome at every door.',
      combined: 'A year of worry-free travel and free places to stay, all in one membership.',
    },
    buttonText: {
      homeowner: 'Get pet parent membership',
      housesitter: 'Get sitter membership',
      combined: 'Get combined membership',
    },
    buttonSwitchText: {
      homeowner: 'Switch to a pet parent account',
      housesitter: 'Switch to a sitter account',
      combined: 'Switch to a combined account',
    },
    housesitter1Title: 'Unlimited adventures',
    housesitter1Body: 'Apply to as many sits as you like, from a weekend by the sea to a month on a farm.',
    housesitter2Title: 'Exclusive access & alerts',
    housesitter2Body:
      'Chat to pet parents and save your searches, and we’ll tell you when a new sit matches.',
    housesitter3Title: 'Stand out with verifications',
    housesitter3Body:
      'Add your ID and background checks to your profile, so pet parents know they’re in safe hands.',
    homeowner1Title: 'Unlimited home & pet care',
    homeowner1Body:
      'Find a sitter for every trip, long or short. There are no nightly fees, however often you’re away.',
    homeowner2Title: 'Happy pets',
    homeowner2Body:
      'Your pets stay in the home they know, with their own bed, their usual walks and a new friend to spoil them.',
    homeowner3Title: 'Feel safe & secure',
    homeowner3Body:
      'Read reviews from other pet parents, see each sitter’s checks and chat before you choose.',
    combined1Title: 'Never-ending adventures',
    combined1Body: 'Someone lovely looks after your pets while you’re off looking after someone else’s.',
  },
  pushNotifications: {
    applicationUpdates: 'Sitting updates',
    applicationUpdatesText: 'News on applications, requests & reviews',
    messages: 'Message alerts',
    messagesText: 'Never miss a new message',
    dailySits: 'Daily sits',
    dailySitsText: 'Fresh new sits to brighten your day',
    notificationsAndNews: 'Notifications & news',
    recommendations: 'Saved search alerts',
    recommendationsText: 'Notifications of sits matching saved searches',
    sitApplicationUpdates: 'Application updates',
    sitApplicationUpdatesText: 'News on the sits you’ve applied for',
    emailUpdatesText: 'Emails including daily sit alerts, news, updates and exclusive offers',
    emailUpdatesTextInactive: 'Emails including news, updates and exclusive offers',
    alertsRadioGroup: {
      dailyAlerts: 'Daily summary of all new properties in all countries',
      smartAlerts: 'Daily alerts for my chosen countries',
    },
  },
  form: {
    label: {
      yourPassword: 'Your password',
      confirmYourPassword: 'Confirm your password',
      firstName: 'Name',
      lastName: 'Surname',
      email: 'Email address',
      phoneNumber: 'Phone number',
    },
    placeholder: {
      examplePassword: 'At least 7 characters',
      firstName: 'Your name',
      lastName: 'Your surname',
      email: 'you@example.com',
      phoneNumber: '+12025550143',
    },
    error: {
      password: 'Password must be at least 7 characters long',
      firstName: 'Enter your name',
      lastName: 'Enter your last name',
      email: 'Enter a valid email',
      phoneNumber: 'Enter a valid phone number',
    },
  },
};
