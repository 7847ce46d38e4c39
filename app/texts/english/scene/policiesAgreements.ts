const footer = 'Got a question?\nOur Membership Services Team are always here to help.';

const description =
  'We’ve made some positive changes to our terms & policies, so please read them carefully. Once you’re up to date & if you agree to us using the personal information you’ve provided, let us know by clicking the button below';

export const policiesAgreements = {
  both: {
    title: 'Our terms & policies have been updated a little',
    description:
      'We’ve made some positive changes to our policies, so please read them carefully. Once you’re up to date & if you agree to us using the personal information you’ve provided, let us know by clicking the button below',
    footer,
  },
  termsAndConditions: {
    title: 'Updated Terms & Conditions',
    description,
    footer,
  },
  privacyPolicy: {
    title: 'Updated Privacy Policy',
    description,
    footer,
  },
  scenes: {
    marketingAgreement: {
      title: "Make sure you're not missing out",
      descriptionSitter: 'Want to receive emails with the latest sits & special offers?',
      descriptionOwner: 'Want to receive emails with special offers & more about how it works?',
    },
  },
};
