export const profileVerificationDetails = {
  title: {
    hasVerifiedCriminalBackgroundCheck: 'Background checks',
    hasVerifiedIdCheck: 'ID checks',
    hasVerifiedEmail: 'Email verification',
    hasVerifiedPhone: 'Phone verification',
  },
  body: {
    hasVerifiedCriminalBackgroundCheck:
      'This sitter has had a background check, and it came back clear. Here’s what that tells you:',
    hasVerifiedIdCheck:
      'This sitter has shown us an official photo ID, and it’s been checked to make sure they are who they say they are.',
    hasVerifiedEmail:
      'This sitter has confirmed their email address, so you can be sure that your messages will reach them.',
    hasVerifiedPhone:
      'This sitter has confirmed their phone number, so you’ll be able to stay in touch while you’re away.',
  },
  checklist: {
    hasVerifiedCriminalBackgroundCheck: [
      'Their identity has been confirmed',
      'No criminal convictions were found',
      'They’re not on a sex offender register',
      'They’re not on a global watchlist',
      'Their name and address history match',
    ],
  },
  providedByEvident: 'This service is provided by Evident, a secure and accredited outside provider.',
};
