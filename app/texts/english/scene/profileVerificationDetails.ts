export const profileVerificationDetails = {
  title: {
    hasVerifiedCriminalBackgroundCheck: 'Background checks',
    hasVerifiedIdCheck: 'ID checks',
    hasVerifiedEmail: 'Email verification',
    hasVerifiedPhone: 'Phone verification',
  },
  body: {
    hasVerifiedCriminalBackgroundCheck:
      'The sitter has completed a background check which confirms the following:',
    hasVerifiedIdCheck:
      'The sitter’s identity has been confirmed against an official government ID: a passport, driving licence or national identity card.',
    hasVerifiedEmail: 'The sitter’s email address has been confirmed to be genuine.',
    hasVerifiedPhone: 'The sitter’s phone number has been confirmed to be genuine.',
  },
  checklist: {
    hasVerifiedCriminalBackgroundCheck: [
      'A clear national criminal records search',
      'No adverse county-level violations',
      'No entry on any sex offender registry',
      'A completed SSN trace and address history',
      'Compliance with the FCRA',
    ],
  },
  providedByEvident: 'This service is provided by Evident, a secure and accredited outside provider.',
};
