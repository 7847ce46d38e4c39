/*
 * Checks, for replies to feedback and to reviews, that a reply isn't sent twice when the server
 * stored it but its answer never arrived. The first attempt fails with every GET failing too, so
 * the app can't find out. Once the sit has been loaded with the reply in it, the second attempt
 * must end in the success toast without another request.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../../actions/actions';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';
import { texts } from '../../../texts/texts';

const clients = marketplaceForTests();

test.each([
  ['FeedbackReplyMessage', 'owner', 'feedback', texts.toast.feedbackReplySent],
  ['ReviewReplyMessage', 'sitter', 'review', texts.toast.reviewReplySent],
] as const)(
  '%s does not send a text again that has arrived although the reply of the server was lost',
  async (scene, side, kind, toast) => {
    const pair = clients.createOwnerAndSitter();
    const sit = pair.make.sit(pair.home, { from: -20, to: -13, sitter: pair.sitter });
    pair.make[kind](sit);
    const member = pair[side].settings.email;
    const app = await showScene(scene, { id: sit.id, listingId: pair.home.id }, { clients, member });
    await app.settled();
    const send = async () => {
      await userEvent.press(screen.getByText('Send'));
      await userEvent.press(await screen.findByText('OK'));
      await app.settled();
    };
    const control = clients.control();
    // `carriesOut` makes the server store the reply although the request fails. With `times: 1` a
    // second PUT would go through, so it is the count below that would reveal it.
    control.fail({ path: `*/${kind}/`, method: 'PUT', effect: 'fail', carriesOut: true, times: 1 });
    const stopFailing = control.fail({ path: '*', method: 'GET', effect: 'fail' });
    await userEvent.paste(screen.getByPlaceholderText(/message/), 'Thank you');
    await send();
    stopFailing();
    // Another page loads the sit, which now contains the reply.
    await app.dispatch(actions.api[side].loadAssignment({ data: { id: sit.id }, forceReload: true }));
    await app.settled();
    // The same text is confirmed again, now that the store knows the reply.
    await send();
    expect(clients.sent(`/${kind}/`).filter(({ method }) => method === 'PUT')).toHaveLength(1);
    expect(app.toasts()).toEqual([toast]);
  },
);
