export const referAFriendCode = {
  personalisationMessage: 'Give your code a name your friends will remember.',
  yourNewPersonalisedCode: 'Your new personalised code',
};
