export const profileVerifications = {
  actionListItems: {
    hasVerifiedCriminalBackgroundCheck: 'Background checked',
    hasVerifiedIdCheck: 'ID verified',
    hasVerifiedEmail: 'Email verified',
    hasVerifiedPhone: 'Phone number verified',
    linkedin: 'LinkedIn profile',
    airbnb: 'Airbnb profile',
  },
  title: 'How are sitters vetted?',
  body: 'At Kindlewick, we ask every sitter to complete free identity checks, so that members can connect with confidence. You’ll find the checks this sitter has completed listed above.',
};
