export const upgrade = {
  title: "We've improved the app",
  titlePopup: "It's time to update your app",
  body: 'You can update now to the newer version of this app and enjoy new features.',
  bodyPopup:
    "Great new features, it's even more secure, and we've improved how it works. Update now to finish buying your membership.",
  buttonCancel: 'Maybe later',
  buttonOk: 'Update now',
  buttonOkPopup: 'Update now',
};
