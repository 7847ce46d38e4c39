/*
 * Runs load and archive actions through `stateAfter` and asks the selectors three things: whether
 * something is new for the owner or the sitter, whether an owner has a conversation with a
 * contact, and which sits can have their count reset after a thread is read. The same unread
 * message from contact c1 is the base of most cases, and a second sitter, c2, supplies the
 * messages that must hold a reset back.
 */
import { settings } from '../../actions/actions';
import { stateAfter, success } from '../../testing/stateAfter';
import { selectors } from '../selectors';

const { messages, owner, sitter } = settings;
/**
 * Has no `isRead` field and still counts as unread. Cases override single fields, such as `isRead:
 * true` or `sentBy: 'me'`, to make it stop counting.
 */
const unread = { id: 'm1', sentBy: 'contact', senderId: 'c1' };
const page = (record: object) => ({ results: [record] });
const inbox = (fields: object) => success(messages.load, page({ ...unread, ...fields }));

// The last two columns are the expected results for the owner and the sitter. The sit's row is
// true for the owner although no message was loaded, because a `newMessagesCount` above zero is
// enough on that side.
test.each([
  ['an unread message to an owner', inbox({ membershipType: 'owner' }), true, false],
  ['an unread message to a sitter', inbox({ membershipType: 'sitter' }), false, true],
  ['a read message', inbox({ membershipType: 'owner', isRead: true }), false, false],
  ["the member's own message", inbox({ membershipType: 'sitter', sentBy: 'me' }), false, false],
  [
    'an unread message in an application',
    success(sitter.loadApplications, page({ id: '1', lastMessage: unread })),
    false,
    true,
  ],
  [
    'a sit with a new message',
    success(owner.loadOpenAssignments, page({ id: '1', newMessagesCount: 1 })),
    true,
    false,
  ],
  [
    'a conversation that was archived before it was loaded',
    success(owner.archiveConversations, {}, { contactId: 'c1' }),
    false,
    false,
  ],
  [
    'an unread message in the archive',
    [
      inbox({ membershipType: 'owner', contactId: 'c1' }),
      success(owner.archiveConversations, {}, { contactId: 'c1' }),
      success(messages.loadArchived, page({ ...unread, membershipType: 'owner', contactId: 'c1' })),
    ],
    false,
    false,
  ],
])('whether %s counts as new for each side', (_case, loaded, toOwner, toSitter) => {
  // A row holds either one action or a list of them. Wrapping and flattening turns both into a
  // plain argument list, in the order given.
  const state = stateAfter(...[loaded].flat());
  expect(selectors.app.hasOwnerNewNotifications(state)).toBe(toOwner);
  expect(selectors.app.hasSitterNewMessage(state)).toBe(toSitter);
});

test('the inbox says with whom an owner has a conversation, without loading a thread', () => {
  const talksTo = (contactId: string, membershipType: string) =>
    selectors.app.hasOwnerConversation(stateAfter(inbox({ membershipType, contactId })), 'c1');
  // The question is about c1 as the owner's contact, so a row in which the member is the sitter
  // doesn't count, and neither does one with c2.
  expect([talksTo('c1', 'owner'), talksTo('c1', 'sitter'), talksTo('c2', 'owner')]).toEqual([
    true,
    false,
    false,
  ]);
});

/**
 * The application, the profile and the user get different ids, so a selector that took the wrong
 * one for the sitter's id would not match c1.
 */
const applicant = (id: string, fields = {}) => ({
  id: `of ${id}`,
  profile: { id: `profile of ${id}`, user: { id } },
  ...fields,
});
const [contact, other] = [applicant('c1'), applicant('c2')];
const fromOther = { ...unread, id: 'm2', senderId: 'c2' };

// The last column says whether the sit is expected in the result. Without `applicationsCount` the
// selector assumes one applicant. With a count of 2 and one known applicant, someone is unknown,
// so the sit is included only if no sitter but c1 has an unread message.
test.each([
  ['one applicant, who is the contact', { recentApplications: [contact] }, [], true],
  ['one other applicant', { recentApplications: [other] }, [], false],
  [
    'another applicant, who has an unread message',
    { recentApplications: [contact, other] },
    [fromOther],
    false,
  ],
  [
    'another applicant, whose unread message is only in the sit',
    { recentApplications: [contact, applicant('c2', { lastMessage: fromOther })] },
    [],
    false,
  ],
  ['another applicant, whose message is read', { recentApplications: [contact, other] }, [], true],
  [
    'an unknown applicant, while another sitter has an unread message',
    { recentApplications: [contact], applicationsCount: 2 },
    [fromOther],
    false,
  ],
  [
    'an unknown applicant, while nothing else is unread',
    { recentApplications: [other], applicationsCount: 2 },
    [],
    true,
  ],
  ['the contact as its sitter', { profile: contact.profile }, [fromOther], true],
  ['no known applicant, while nothing else is unread', {}, [], true],
  ['no known applicant, while another message is unread', {}, [fromOther], false],
])('whether reading a thread resets the new messages of a sit with %s', (_whose, sit, others, isRead) => {
  // The sit starts with a count of 1, since the selector leaves out sits without new messages and
  // an empty result would then prove nothing about the applicants.
  const state = stateAfter(
    // A push has taken the conversation out of the archive before any of its messages was loaded.
    success(owner.unArchiveConversations, {}, { contactId: 'c2' }),
    success(owner.loadOpenAssignments, page({ id: '1', newMessagesCount: 1, ...sit })),
    success(messages.load, {
      results: [unread, ...others].map((message) => ({
        ...message,
        membershipType: 'owner',
        contactId: message.senderId,
      })),
    }),
  );
  const read = selectors.app.getOwnerAssignmentsToMarkAsRead(state, 'c1').map(({ id }) => id);
  expect(read).toEqual(isRead ? ['1'] : []);
});
