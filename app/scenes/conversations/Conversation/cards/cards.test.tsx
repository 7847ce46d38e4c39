import { screen, userEvent } from '@testing-library/react-native';
import { takeStep } from '../../../../../sandbox/worlds/history';
import { actions } from '../../../../actions/actions';
import { getFormattedDateRange } from '../../../../model/dates';
import type { EventBody } from '../../../../model/records/messages';
import { experiments } from '../../../../platform/experiments';
import { conversationForTests } from '../../../../testing/conversation';
import { texts } from '../../../../texts/texts';

jest.setTimeout(60_000);

const { createOwnerAndSitter, control, sent } = conversationForTests();

/** The buttons of a card also name its dates. */
const button = (caption: string) =>
  screen.getByRole('button', { name: new RegExp(`^${caption}(, \\d\\d \\w{3} .+)?$`) });
const press = (name: string) => userEvent.press(button(name));
const changes = (part: string) => sent(part).filter(({ method }) => method === 'PUT');

test.each([
  ['owner', [['Decline', 'Confirm', 'Add to shortlist'], ['Cancel'], ['View sit']]],
  ['sitter', [['Cancel'], ['Decline', 'Agree to sit'], ['View sit']]],
] as const)('the accessibility labels of the buttons for the %s name the dates', async (side, captions) => {
  const { open, make, home, sitter } = createOwnerAndSitter();
  const histories = [
    [],
    ['application-confirmed'],
    ['application-confirmed', 'assignment-confirmed'],
  ] as const;
  const sits = histories.map((history, place) => {
    const sit = make.sit(home, { from: 10 + 10 * place, to: 15 + 10 * place });
    make.application(sit, sitter, { history: [...history] });
    return getFormattedDateRange(sit.startDate, sit.endDate);
  });
  await open(side);
  const names = captions.flatMap((ofSit, place) => ofSit.map((caption) => `${caption}, ${sits[place]}`));
  for (const name of names) expect(screen.getByLabelText(name)).toBeOnTheScreen();
});

describe('the owner', () => {
  test('shortlists, undoes that and shortlists again, and each change reaches the server', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    make.application(sit, sitter);
    const app = await open('owner');
    for (const name of ['Add to shortlist', 'Remove from shortlist', 'Add to shortlist']) {
      await press(name);
      await press('OK');
      await app.settled();
    }
    expect(changes('/applications/')).toMatchObject(
      [true, false, true].map((isShortlisted) => ({ body: { isShortlisted } })),
    );
  });

  test('sees the shortlist button change before the reply, and change back after an error', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    make.application(sit, sitter);
    const app = await open('owner');
    const refuse = { method: 'PUT', path: '*/applications/*', effect: 'refuse' } as const;
    const release = control().fail({ ...refuse, effect: 'stall' });
    await press('Add to shortlist');
    await press('OK');
    expect(screen.getByLabelText(/^Remove from shortlist/)).toBeOnTheScreen();
    release();
    await app.settled();
    expect(screen.getByLabelText(/^Remove from shortlist/)).toBeOnTheScreen();

    control().fail(refuse);
    await press('Remove from shortlist');
    await press('OK');
    await app.settled();
    expect(screen.getByLabelText(/^Remove from shortlist/)).toBeOnTheScreen();
  });

  test('cannot confirm while a decline is being sent, even after leaving its page', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    make.application(sit, sitter);
    const app = await open('owner');
    const release = control().fail({ method: 'PUT', path: '*/applications/*', effect: 'stall' });
    await press('Decline');
    await press('No thanks! Not this time');
    await press('OK');
    await userEvent.press(screen.getByLabelText('close'));
    expect(button('Decline')).toBeBusy();
    expect(button('Confirm')).toBeDisabled();
    release();
    await app.settled();
    expect(screen.queryByText('Confirm')).toBeNull();
  });

  test.each([
    ['is asked to confirm', ['application-confirmed']],
    ['has agreed', ['application-confirmed', 'assignment-confirmed']],
  ] as const)('cannot confirm or shortlist while another sitter %s', async (_what, history) => {
    const { open, make, sit, sitter, newSitter } = createOwnerAndSitter();
    make.application(sit, sitter);
    make.application(sit, newSitter('Eve Hart'), { history: [...history] });
    await open('owner');
    expect(screen.getByText('You have already confirmed a sitter for this date')).toBeOnTheScreen();
    expect(button('Confirm')).toBeDisabled();
    expect(screen.queryByLabelText(/^Add to shortlist/)).toBeNull();
  });

  test('cannot confirm once another sitter was chosen on another device', async () => {
    const { open, make, sit, sitter, newSitter } = createOwnerAndSitter();
    const application = make.application(sit, sitter, { history: ['application-confirmed'] });
    const app = await open('owner');
    takeStep(control().marketplace, application, 'assignment-unconfirmed', {
      sendDate: new Date().toISOString(),
      isRead: true,
    });
    make.application(sit, newSitter('Eve Hart'), { history: ['application-confirmed'] });
    await app.dispatch(actions.app.owner.refreshConversation({ data: { contactId: sitter.id } }));
    await app.settled();
    expect(button('Confirm')).toBeDisabled();
  });

  test('confirms a sitter, and stays in the conversation', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    make.application(sit, sitter);
    const app = await open('owner');
    await press('Confirm');
    await press('OK');
    await app.settled();
    expect([app.toasts(), app.scene()]).toEqual([['Sitter confirmation requested'], 'Conversation']);
  });

  test('decides about the dates of the sit, even if the application contains none', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    const { id } = make.application(sit, sitter);
    const withoutSit = { id, profile: { id: 1 }, isConfirmed: false };
    control().fail({ path: `*/applications/${id}/`, effect: 'refuse', status: 200, body: withoutSit });
    control().fail({ path: '*/applications/', effect: 'refuse', status: 500 });
    await open('owner');
    expect(button('Confirm')).toBeOnTheScreen();
    const days = [sit.startDate, sit.endDate].map((date) => date.slice(-2));
    expect(screen.getAllByRole('header', { name: /^\d+$/ }).map(({ props }) => props.children)).toEqual(days);
  });

  test('sees the new state of an application once the thread can be loaded again', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    make.application(sit, sitter);
    const app = await open('owner');
    const reconnect = control().fail({ method: 'GET', path: '*/conversations/*', effect: 'fail' });
    await press('Confirm');
    await press('OK');
    await app.settled();
    reconnect();
    await app.dispatch(actions.api.plans.load());
    await app.settled();
    expect(screen.getByText(texts.title.confirmationRequested)).toBeOnTheScreen();
  });

  test('can cancel a confirmation request', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    make.application(sit, sitter, { history: ['application-confirmed'] });
    const app = await open('owner');
    await userEvent.press(screen.getByText('Cancel'));
    await press('OK');
    await app.settled();
    expect(changes('/applications/')).toMatchObject([{ body: { hasOwnerConfirmed: false } }]);
    expect(app.toasts()).toEqual([texts.toast.applicationUnconfirmed]);
  });
});

test.each([
  ['owner', 'Confirm'],
  ['sitter', 'Cancel'],
] as const)(
  'the %s can press "%s" for an application that the message does not have in a list',
  async (side, caption) => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    make.application(sit, sitter);
    const [message] = control().marketplace.messages.where(({ type }) => type === 'assignment-application');
    const { applications, ...body } = message.body as EventBody;
    message.body = { ...body, application: applications?.[0] };
    await open(side);
    expect(button(caption)).toBeOnTheScreen();
  },
);

test.each([
  ['owner', false],
  ['sitter', true],
] as const)('on the last day of a sit the %s can still answer: %s', async (side, shows) => {
  const { open, make, home, sitter } = createOwnerAndSitter();
  make.invitation(make.sit(home, { from: -3, to: 0 }), sitter, { message: null });
  const lastDay = make.sit(home, { from: -2, to: 0 });
  if (side === 'owner') make.application(lastDay, sitter, { daysAgo: 9 });
  else make.invitation(lastDay, sitter, { daysAgo: 9 });
  await open(side);
  expect(screen.queryAllByText('Decline')).toHaveLength(shows ? 1 : 0);
});

test.each(['owner', 'sitter'] as const)(
  'the %s sees a closed application as one line, with its latest status message',
  async (side) => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    const application = make.application(sit, sitter, {
      history: ['assignment-datechange', 'application-confirmed'],
    });
    application.hasOwnerDeclined = true;
    await open(side);
    expect(
      screen.getByText(`Confirmation sent / ${getFormattedDateRange(sit.startDate, sit.endDate)}`),
    ).toBeOnTheScreen();
    expect(screen.queryByText(/^Edited dates|Decline|Cancel/)).toBeNull();
  },
);

test.each(['owner', 'sitter'] as const)(
  'for the %s, old applications without a text have no empty cards, but the newest shows its time and read mark',
  async (side) => {
    const { open, make, home, sitter } = createOwnerAndSitter();
    for (const daysAgo of [20, 12])
      make.application(make.sit(home, { from: -9, to: -5 }), sitter, { message: '', daysAgo });
    await open(side);
    expect(screen.getAllByText(/ ago$/)).toHaveLength(1);
    expect(screen.getByText('12 days ago')).toBeOnTheScreen();
    expect(screen.queryAllByText('Unread')).toHaveLength(side === 'sitter' ? 1 : 0);
  },
);

describe('the sitter', () => {
  test('is warned and asked about the current dates of an invitation, not the original ones', async () => {
    const { open, make, sit, home, sitter } = createOwnerAndSitter();
    make.invitation(sit, sitter);
    const { startDate, endDate } = make.sit(home, { from: 40, to: 45, sitter });
    Object.assign(sit, { startDate, endDate });
    const app = await open('sitter');
    await press('Apply');
    await userEvent.press(screen.getByText('Got it! Continue to confirm'));
    expect(
      screen.getByText(new RegExp(`for Ada in .+ during ${getFormattedDateRange(startDate, endDate)}`)),
    ).toBeOnTheScreen();
    await press('OK');
    await app.settled();
    expect(app.toasts()).toEqual([texts.toast.applicationSent]);
    expect(screen.queryByText('Apply')).toBeNull();
  });

  test.each([
    ['that were moved beyond the original last day', 1, true],
    ['that have passed without an answer', -1, false],
  ])('is asked about dates %s: %s', async (_which, to, isAsked) => {
    const { open, make, home, sitter } = createOwnerAndSitter();
    const sit = make.sit(home, { from: -5, to });
    make.application(sit, sitter, { message: '', history: ['assignment-datechange'] });
    await open('sitter');
    const shown = [texts.title.applicationDateNewRequest, "I'm available"].map((text) =>
      screen.queryByText(text),
    );
    expect(shown.map(Boolean)).toEqual([isAsked, isAsked]);
  });

  test('can accept an invitation with postponed dates, even after the original last day', async () => {
    const { open, make, home, sitter } = createOwnerAndSitter();
    const [former, { startDate, endDate }] = [-9, 40].map((from) => make.sit(home, { from, to: from + 5 }));
    make.invitation(former, sitter);
    Object.assign(former, { startDate, endDate });
    await open('sitter');
    expect(button('Apply')).toBeOnTheScreen();
  });

  test('can agree again after an error, and is not warned of a sit that begins on the last day of this one', async () => {
    const { open, make, sit, home, sitter } = createOwnerAndSitter();
    make.sit(home, { from: 17, to: 20, sitter });
    make.application(sit, sitter, { history: ['application-confirmed'] });
    const app = await open('sitter');
    control().fail({ path: '/api/v3/sitter/applications/*', method: 'PUT', effect: 'refuse', times: 1 });
    for (const _attempt of ['rejected', 'accepted']) {
      await press('Agree to sit');
      await press('OK');
      await app.settled();
    }
    expect(changes('/applications/')).toHaveLength(2);
    expect(screen.queryByText('Agree to sit')).toBeNull();
  });

  test('does not agree to dates that the owner has moved without the app knowing, but is asked about the new ones', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    const application = make.application(sit, sitter, { history: ['application-confirmed'] });
    const app = await open('sitter');
    Object.assign(application, { hasAssignmentDatesChanged: true });
    Object.assign(sit, { endDate: control().clock.day(60) });
    const release = control().fail({ method: 'GET', path: '*/sitter/applications/*', effect: 'stall' });
    await press('Agree to sit');
    expect(button('Agree to sit')).toBeBusy();
    expect(button('Decline')).toBeDisabled();
    release();
    await app.settled();
    expect(button("I'm available")).toBeOnTheScreen();
    expect(screen.queryByText(texts.popup.confirmSit.title)).toBeNull();
  });

  test('who leaves the page after pressing "Agree to sit" is not asked on their return', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    make.application(sit, sitter, { history: ['application-confirmed'] });
    const app = await open('sitter');
    const release = control().fail({ method: 'GET', path: '*/sitter/applications/*', effect: 'stall' });
    await press('Agree to sit');
    await app.dispatch(actions.app.navigation.modalPush({ scene: 'Notifications' }));
    release();
    await app.settled();
    await app.dispatch(actions.app.navigation.back());
    expect(button('Agree to sit')).toBeEnabled();
    expect(screen.queryByText(texts.popup.confirmSit.title)).toBeNull();
  });

  test.each(['refuse', 'fail', 'stall'] as const)(
    'can agree to the known dates if the latest ones can’t be loaded: %s',
    async (effect) => {
      const { open, make, sit, sitter } = createOwnerAndSitter();
      make.application(sit, sitter, { history: ['application-confirmed'] });
      const app = await open('sitter');
      const reconnect = control().fail({ method: 'GET', path: '*/sitter/applications/*', effect });
      await press('Agree to sit');
      await screen.findByText(texts.popup.confirmSit.title, {}, { timeout: 10_000 });
      expect(app.toasts()).toEqual([]);
      reconnect();
      await press('OK');
      await app.settled();
      expect(app.toasts()).toEqual([texts.toast.applicationConfirmed]);
    },
  );

  test.each([
    ['Decline', 'Apply', null],
    ['Decline', 'Agree to sit', 'application-confirmed'],
    ['No, sorry', "I'm available", 'assignment-datechange'],
    ['Cancel', null, 'applied'],
  ] as const)(
    '"%s" shows progress after its page was left, and the other answer is disabled',
    async (no, yes, step) => {
      const { open, make, sit, sitter } = createOwnerAndSitter();
      if (!step) make.invitation(sit, sitter);
      else make.application(sit, sitter, { history: step === 'applied' ? [] : [step] });
      const app = await open('sitter');
      const release = control().fail({ method: 'PUT', path: '/api/v3/sitter/*', effect: 'stall' });
      await press(no);
      await press('No thanks! Not this time');
      await press('OK');
      await userEvent.press(screen.getByLabelText('close'));
      expect(button(no)).toBeBusy();
      if (yes) expect(button(yes)).toBeDisabled();
      release();
      await app.settled();
      expect(screen.queryByText(no)).toBeNull();
    },
  );

  test('accepts changed dates, even if the application lacks the profile', async () => {
    control().dialect = { records: 'short' };
    const { open, make, sit, sitter, profileId } = createOwnerAndSitter();
    make.application(sit, sitter, { history: ['assignment-datechange'] });
    const app = await open('sitter');
    await press("I'm available");
    await press('Confirm');
    await app.settled();
    expect(app.toasts()).toEqual([texts.toast.availabilityConfirmed]);
    expect(changes('/applications/')).toMatchObject([{ body: { profileId } }]);
  });

  test('must complete the profile before answering an invitation', async () => {
    jest.spyOn(experiments, 'isFeatureEnabled').mockReturnValue(true);
    const { open, make, sit, sitter, profile } = createOwnerAndSitter();
    make.invitation(sit, sitter);
    profile.verificationLevel = 'basic';
    const app = await open('sitter');
    expect(screen.queryByText('Invitation dates')).toBeNull();
    await press('Complete profile to respond');
    expect(app.params()).toMatchObject({ title: 'Edit profile' });

    profile.verificationLevel = 'standard';
    await app.dispatch(actions.app.navigation.back());
    await app.settled();
    expect(button('Apply')).toBeOnTheScreen();
  });
});
