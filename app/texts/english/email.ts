/** The e-mail that invites a friend. */
export const email = {
  shareReferAFriendCode: {
    subject: '25% off Kindlewick, just for you',
    bodyIOS:
      'Hi there,<br><br>I’m a member of Kindlewick, where kind sitters look after pets at home in return for a free place to stay. I think you’d love it too.<br><br><a href="%s">Join with my link</a> and you’ll get 25%% off your membership.<br><br>See you there!<br>%s',
    bodyAndroid:
      'Hi there,<br><br>I’m a member of Kindlewick, where kind sitters look after pets at home in return for a free place to stay. I think you’d love it too.<br><br>Join with my link and you’ll get 25%% off your membership.<br><br>See you there!<br>%s',
  },
};
