import type { UnknownAction } from 'redux';
import { actions, settings } from '../../actions/actions';
import { owner } from './owner';
import { sitter } from './sitter';

const asSitter = (...dispatched: UnknownAction[]) =>
  dispatched.reduce(sitter, sitter(undefined, { type: '' }));
const asOwner = (...dispatched: UnknownAction[]) => dispatched.reduce(owner, owner(undefined, { type: '' }));

test('the draft of an application is filled in steps and removed when it is discarded', () => {
  const { updateApplication, updateApplicationMessage, discardApplication } = actions.app.sitter;
  const message = updateApplicationMessage({ data: { listingId: '1', message: 'Hello' } });
  expect(asSitter(message).applications).toEqual({
    1: { listingId: null, assignments: [], message: 'Hello' },
  });

  const draft = [message, updateApplication({ data: { listingId: '1', assignments: ['7', '8'] } })];
  const stored = { 1: { listingId: '1', assignments: ['7', '8'], message: 'Hello' } };
  expect(asSitter(...draft).applications).toEqual(stored);
  expect(asSitter(...draft, discardApplication({ data: { listingId: '1' } })).applications).toEqual({});
});

test.each([
  ['declinedInvitations', 'updateDeclineInvitationMessage', 'declineInvitation'],
  ['declinedConfirmation', 'updateDeclineSitConfirmationMessage', 'declineSitConfirmation'],
  ['declinedDateChange', 'updateDeclineDateChangeMessage', 'declineAssignmentDateChange'],
  ['canceledApplication', 'updateCancelApplicationMessage', 'cancelApplication'],
] as const)("a sitter's draft in %s stays until the server has accepted that text", (key, update, decide) => {
  const fields = { applicationId: '4', assignmentId: '5', listingId: '6', message: 'Sorry' };
  const write = actions.app.sitter[update]({ data: fields });
  expect(asSitter(write)[key]).toEqual({ 4: fields });
  const { FAILURE, SUCCESS } = settings.sitter[decide];
  expect(asSitter(write, { type: FAILURE, data: { id: '4' } })[key]).toEqual({ 4: fields });
  const staysAfter = (message: string) =>
    '4' in asSitter(write, { type: SUCCESS, data: { id: '4' }, requestData: { message } })[key];
  expect([staysAfter('Sorry'), staysAfter('No')]).toEqual([false, true]);
});

test('the draft of an invitation has either open dates or new ones, and each listing has its own', () => {
  const { discardInvitation, updateInvitation, updateInvitationMessage } = actions.app.owner;
  const invite = (listingId: string, data: object) =>
    updateInvitation({ data: { profileId: '1', listingId, ...data } });
  const newAssignment = { startDate: '2030-01-01', endDate: '2030-01-05' };
  const drafts = [
    invite('2', { assignments: ['7'] }),
    updateInvitationMessage({ data: { profileId: '1', listingId: '2', message: 'Come' } }),
    invite('2', { newAssignment }),
    invite('3', { assignments: ['8'] }),
  ];
  const { invitations } = asOwner(...drafts);
  expect(invitations['1']).toEqual({
    2: { profileId: '1', listingId: '2', assignments: [], newAssignment, message: 'Come' },
    3: { profileId: '1', listingId: '3', assignments: ['8'], newAssignment: {} },
  });
  const discarded = discardInvitation({ data: { profileId: '1', listingId: '2' } });
  expect(asOwner(...drafts, discarded).invitations['1']).toEqual({ 3: expect.anything() });
});

test('a successful request removes the draft of a review, or of a message to an unconfirmed sitter, by the ids in its data', () => {
  const { updateReview, updateReviewMessage, updateUnconfirmedApplicationMessage } = actions.app.owner;
  const drafts = [
    updateReviewMessage({ data: { assignmentId: '5', message: 'Great' } }),
    updateReview({ data: { assignmentId: '5', review: { tidy: 4 } } }),
    updateUnconfirmedApplicationMessage({ data: { applicationId: '9', assignmentId: '5' } }),
  ];
  const { reviews, unconfirmedApplications } = asOwner(...drafts);
  expect(reviews).toEqual({ 5: { assignment: '5', review: { tidy: 4 }, message: 'Great' } });
  expect(unconfirmedApplications).toEqual({ 9: { application: '9', assignment: '5' } });

  const sent = asOwner(
    ...drafts,
    { type: settings.owner.createPastAssignmentReview.SUCCESS, requestData: { assignmentId: '5' } },
    {
      type: settings.owner.unconfirmConfirmedAssignment.SUCCESS,
      data: { id: '5' },
      requestData: { applicationId: '9' },
    },
  );
  expect(sent).toMatchObject({ reviews: {}, unconfirmedApplications: {} });
});

test("a successful request removes the draft of a reply, or of a message to declined applicants, by the sit's id in its data", () => {
  const ofSit = { assignmentId: '5', listingId: '6' };
  const sent = { requestData: { ...ofSit, id: '5' } };
  const notice = actions.app.owner.updateDeclineApplicationsMessage({ data: { ...ofSit, message: 'Sorry' } });
  const reply = { data: { assignmentId: '5', reply: 'Thanks' } };
  const ownerReply = actions.app.owner.updateFeedbackReply(reply);
  const { updatePastAssignmentFeedback, notifyConfirmedAssignmentUnconfirmedApplicants } = settings.owner;
  const stored = {
    declinedApplications: { 5: { message: 'Sorry' } },
    feedbackReplies: { 5: { reply: 'Thanks' } },
  };
  expect(asOwner(notice, ownerReply)).toMatchObject(stored);
  expect(
    asOwner(
      notice,
      ownerReply,
      { type: notifyConfirmedAssignmentUnconfirmedApplicants.SUCCESS, ...sent },
      { type: updatePastAssignmentFeedback.SUCCESS, ...sent },
    ),
  ).toMatchObject({ declinedApplications: {}, feedbackReplies: {} });

  const sitterReply = actions.app.sitter.updateReviewReply(reply);
  expect(asSitter(sitterReply).reviewReplies).toEqual({ 5: { reply: 'Thanks' } });
  const { SUCCESS } = settings.sitter.updatePastAssignmentReview;
  expect(asSitter(sitterReply, { type: SUCCESS, ...sent }).reviewReplies).toEqual({});
});

test('a review, feedback or reply that was sent does not remove a draft that was changed since', () => {
  const [first, second] = ['Fine', 'Lovely'].map((words) => ({
    assignmentId: '5',
    message: words,
    reply: words,
  }));
  const { owner: ofOwner, sitter: ofSitter } = actions.app;
  const storedAfter = ({ message, ...sent }: typeof first) => {
    const action = { requestData: { ...sent, description: message } };
    const { reviews, feedbackReplies } = asOwner(
      ofOwner.updateReviewMessage({ data: second }),
      ofOwner.updateFeedbackReply({ data: second }),
      { ...action, type: settings.owner.createPastAssignmentReview.SUCCESS },
      { ...action, type: settings.owner.updatePastAssignmentFeedback.SUCCESS },
    );
    const { feedbacks, reviewReplies } = asSitter(
      ofSitter.updateFeedbackMessage({ data: second }),
      ofSitter.updateReviewReply({ data: second }),
      { ...action, type: settings.sitter.createPastAssignmentFeedback.SUCCESS },
      { ...action, type: settings.sitter.updatePastAssignmentReview.SUCCESS },
    );
    return [reviews, feedbackReplies, feedbacks, reviewReplies].map((drafts) => '5' in drafts);
  };
  expect(storedAfter(first)).toEqual([true, true, true, true]);
  expect(storedAfter(second)).toEqual([false, false, false, false]);
});

describe('a draft that was sent and whose reply was lost', () => {
  const { updateInvitation, updateInvitationMessage } = actions.app.owner;
  const { updateApplication, updateApplicationMessage } = actions.app.sitter;
  const ids = { profileId: '1', listingId: '2' };
  const invited = [
    updateInvitation({ data: { ...ids, assignments: ['7'] } }),
    updateInvitationMessage({ data: { ...ids, message: 'May I?' } }),
  ];
  const applied = [
    updateApplication({ data: { listingId: '2', assignments: ['7'] } }),
    updateApplicationMessage({ data: { listingId: '2', message: 'May I?' } }),
  ];
  const applicationEvent = (message: string, assignmentId = '7') => ({
    profileId: '1',
    body: { applications: [{ assignmentId }], message },
  });
  const cancellation = { body: { application: { assignmentId: '7' }, message: 'May I?' } };

  const isStoredAfter = (load: 'list' | 'thread', requestData: object, results: readonly object[]) => {
    const { owner: ofOwner, sitter: ofSitter } = settings;
    const isList = load === 'list';
    const ownerLoad = isList ? ofOwner.loadOwnerSitterInvitations : ofOwner.loadConversations;
    const sitterLoad = isList ? ofSitter.loadSitterOwnerApplications : ofSitter.loadConversations;
    const action = { requestData, data: { results } };
    return [
      Object.keys(asOwner(...invited, { type: ownerLoad.SUCCESS, ...action }).invitations['1']).length > 0,
      Object.keys(asSitter(...applied, { type: sitterLoad.SUCCESS, ...action }).applications).length > 0,
    ];
  };

  test.each([
    ['is removed if its text has arrived', applicationEvent(' May I?'), {}, false],
    ['stays if another text has arrived', applicationEvent('Hello'), {}, true],
    ['stays if its text has arrived for other dates', applicationEvent('May I?', '8'), {}, true],
    [
      'stays if the application has been closed since',
      applicationEvent('May I?'),
      { hasOwnerCancelled: true },
      true,
    ],
  ])('%s, when applications are loaded', (_name, lastMessage, flags, isStored) => {
    expect(isStoredAfter('list', { id: '1' }, [{ id: '9', lastMessage, ...flags }])).toEqual([
      isStored,
      isStored,
    ]);
  });

  test.each([
    [
      'is removed if its text has arrived',
      {},
      [{ body: 'Hi', profileId: '1' }, applicationEvent('May I?')],
      false,
    ],
    [
      'stays if the application was cancelled afterwards',
      {},
      [{ ...cancellation, profileId: '1' }, applicationEvent('May I?')],
      true,
    ],
    ['stays if the page is an older one', { startingAfter: '5' }, [applicationEvent('May I?')], true],
  ])('%s, when the conversation is loaded', (_name, request, messages, isStored) => {
    expect(isStoredAfter('thread', request, messages)).toEqual([isStored, isStored]);
  });
});
