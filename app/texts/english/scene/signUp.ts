export const signUp = {
  signIn: {
    labels: {
      email: 'Email',
      password: 'Password',
    },
  },
  register: {
    labels: {
      name: 'First Name',
      email: 'Email',
      password: 'Password',
    },
    errorLabels: {
      name: 'Please enter your first name',
      email: 'Please enter valid email address',
      password: 'Password should be at least 7 letters long',
    },
    agreements: {
      privacyPolicy: 'Yes, I agree to the ',
      privacyPolicyLink: 'Privacy Policy',
    },
  },
};
