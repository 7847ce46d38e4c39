/*
 * Opens the contact pages with a prepared state, presses one button on each run and compares the
 * link that would be opened and the event that is tracked. The last test calls `sendEmail`
 * directly to check how the link is encoded.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../../../actions/actions';
import { trackTap } from '../../../actions/everyday';
import { webPages } from '../../../model/webPages';
import { links } from '../../../platform/links';
import { sendEmail } from '../../../platform/mail';
import { showScene } from '../../../testing/showScene';
import { success } from '../../../testing/stateAfter';

/**
 * The expected phone numbers are those found for this state, so another country here may need
 * other `tel:` links below.
 */
const sitterInCanada = [
  success(settings.account.load, { id: 7, membershipPlan: { membershipType: 'housesitter' } }),
  success(settings.sitter.loadProfile, { id: '5', location: { countryName: 'Canada' } }),
];

beforeEach(() => {
  // Both link functions are replaced, so nothing is really opened and the link can be read from
  // the mock's calls.
  jest.spyOn(links, 'canOpenURL').mockResolvedValue(true);
  jest.spyOn(links, 'openURL').mockResolvedValue();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['AccountSupport', 'Visit the Help Center', webPages.HELP_AND_SUPPORT.uri, 'Visit The Help Center'],
  ['AccountSupport', 'Talk to us', 'tel:+16135550110', 'Call Support'],
  ['AccountVetLine', 'Call the Vet Advice Line', 'tel:+16135550120', 'Call The Vet'],
  [
    'AccountAppFeedback',
    'Send us an email',
    'mailto:ios-feedback@kindlewick.example?subject=&body=',
    'Email Support',
  ],
] as const)('%s: "%s" opens %s', async (scene, button, address, tap) => {
  // `toEqual` compares the whole list of tracked events, so a press that tracks nothing, or tracks
  // twice, fails too.
  const app = await showScene(scene, {}, { after: sitterInCanada });
  await userEvent.press(screen.getByText(button));
  expect(links.openURL).toHaveBeenCalledWith(address);
  expect(app.dispatched(actions.app.trackAnalyticsEvent)).toEqual([trackTap(tap)]);
});

// Unencoded, the `?cc=` in the recipient and the `&bcc=` in the body would be read as further
// fields of the mail link. The expected link has `%3F` and `%26` in their place, while the `@`
// stays.
test('recipient, subject and body of an e-mail are encoded in its link', async () => {
  await sendEmail({ recipient: 'a?cc=b@example.com', subject: 'Cats & dogs', body: '#1\n&bcc=c' });
  expect(links.openURL).toHaveBeenCalledWith(
    'mailto:a%3Fcc%3Db@example.com?subject=Cats%20%26%20dogs&body=%231%0A%26bcc%3Dc',
  );
});
