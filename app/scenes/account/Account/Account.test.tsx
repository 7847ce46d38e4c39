import { screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../../../actions/actions';
import { getMembershipType } from '../../../model/membership';
import { showScene } from '../../../testing/showScene';
import { success } from '../../../testing/stateAfter';
import { SECTION_ACTIONS } from './sectionActions';
import { getSections, type Section } from './sections';

const [RUNNING, ENDED, NEVER_PAID] = ['2999-01-31', '2020-01-31', undefined];

/** "!" marks a grey row, "#" a lock. */
const rowsOf = (membershipType?: string, expiryDate?: string) =>
  getSections(getMembershipType({ membershipType, expiryDate }))
    .map(({ section, isDisabled, icon }) => `${isDisabled ? '!' : ''}${icon === 'lock' ? '#' : ''}${section}`)
    .join(' ');

const ALWAYS = 'settings communityForum helpAndSupport';
const OFFERS = 'allMembershipPlans howKindlewickWorks';

test.each([
  [
    'homeowner',
    RUNNING,
    `viewAndEditListing referFriends reviews feedback myWelcomeGuide myCalendarReminders ${ALWAYS} vetAdviceLine appFeedback`,
  ],
  [
    'housesitter',
    ENDED,
    `!viewAndEditProfile !referFriends !myVerifications !reviews !feedback ${ALWAYS} !vetAdviceLine appFeedback`,
  ],
  [
    'combined',
    RUNNING,
    `viewAndEditListing viewAndEditProfile referFriends myVerifications reviews feedback myWelcomeGuide myCalendarReminders ${ALWAYS} vetAdviceLine appFeedback`,
  ],
  [
    'homeowner',
    NEVER_PAID,
    `aboutTheOwnerMembershipPlan ${OFFERS} !#viewAndEditListing !#reviews !#feedback !#myWelcomeGuide !#myCalendarReminders ${ALWAYS} !#vetAdviceLine appFeedback`,
  ],
  [
    'housesitter',
    NEVER_PAID,
    `aboutTheSitterMembershipPlan ${OFFERS} !#viewAndEditProfile !#myVerifications !#reviews !#feedback ${ALWAYS} !#vetAdviceLine appFeedback`,
  ],
  [
    'combined',
    NEVER_PAID,
    `aboutTheCombinedMembershipPlan ${OFFERS} !#viewAndEditListing !#viewAndEditProfile !#myVerifications !#reviews !#feedback !#myWelcomeGuide !#myCalendarReminders ${ALWAYS} !#vetAdviceLine appFeedback`,
  ],
  [undefined, NEVER_PAID, ALWAYS],
])('the rows of `Account` for a %s whose membership ends on %s', (type, expiryDate, rows) => {
  expect(rowsOf(type, expiryDate)).toBe(rows);
});

const { navigate, modalNavigate } = actions.app.navigation;
const guide = { showWelcomeMessage: false };

test.each<[Section, string, string[], object | undefined]>([
  ['viewAndEditListing', 'homeowner', [], undefined],
  ['viewAndEditListing', 'homeowner', ['7'], navigate({ scene: 'Listing', params: { id: '7' } })],
  ['viewAndEditListing', 'homeowner', ['7', '8'], navigate({ scene: 'Listings' })],
  [
    'myWelcomeGuide',
    'homeowner',
    ['7'],
    modalNavigate({ scene: 'OwnerWelcomeGuide', params: { listingId: '7', ...guide } }),
  ],
  [
    'myWelcomeGuide',
    'homeowner',
    ['7', '8'],
    modalNavigate({ scene: 'Listings', params: { forwardScene: 'OwnerWelcomeGuide', sceneProps: guide } }),
  ],
  ['reviews', 'combined', [], navigate({ scene: 'AccountReviews' })],
  ['reviews', 'homeowner', [], modalNavigate({ scene: 'OwnerListingReviews' })],
  ['feedback', 'housesitter', [], modalNavigate({ scene: 'SitterProfileFeedbacks' })],
])('a press on %s by a %s with the listings %j', (section, membershipType, listingIds, opened) => {
  const member = { ...getMembershipType({ membershipType }), listingIds };
  expect(SECTION_ACTIONS[section](member)).toEqual(opened);
});

const accountOf = (membershipType: string, expiryDate?: string, isStaff = false) =>
  success(settings.account.load, {
    id: 1,
    settings: { firstName: 'Anna', isStaff },
    membershipPlan: { membershipType, expiryDate },
  });

test('a couple is named together, and the grey rows of an expired membership open nothing', async () => {
  const profile = success(settings.sitter.loadProfile, { id: '5', partner: { firstName: 'Tom' } });
  const app = await showScene('Account', {}, { after: [accountOf('housesitter', ENDED), profile] });
  expect(screen.getByText('Anna & Tom')).toBeOnTheScreen();
  expect(app.dispatched(actions.api.sitter.loadProfile)).toHaveLength(1);

  for (const row of ['Refer friends', 'Reviews']) await userEvent.press(screen.getByText(row));
  expect(app.scene()).toBe('Account');
  await userEvent.press(screen.getByText('Settings'));
  expect(app.scene()).toBe('AccountSettings');
});

test('a member who has registered without a plan can open the list of memberships', async () => {
  const app = await showScene('Account', {}, { after: [success(settings.account.load, { id: 1 })] });
  await userEvent.press(screen.getByText('Explore all memberships'));
  expect(app.scene()).toBe('AccountAllMembershipPlans');
});

test.each([
  ['a member', RUNNING, false, ['My membership'], ['Log in as a member']],
  ['staff', RUNNING, true, ['Log in as a member', 'Debug'], []],
  ['staff who never paid', NEVER_PAID, true, ['Debug'], ['My membership', 'Log in as a member']],
])('the settings of %s', async (_who, expiryDate, isStaff, shown, hidden) => {
  await showScene('AccountSettings', {}, { after: [accountOf('homeowner', expiryDate, isStaff)] });
  for (const row of [...shown, 'Logout']) expect(screen.getByText(row)).toBeOnTheScreen();
  for (const row of [...hidden, 'Log out of member account']) expect(screen.queryByText(row)).toBeNull();
});
