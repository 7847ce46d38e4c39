import { settings } from '../../actions/actions';
import { stateAfter, success } from '../../testing/stateAfter';
import { selectors } from '../selectors';

const { messages, owner, sitter } = settings;
const unread = { id: 'm1', sentBy: 'contact', senderId: 'c1' };
const page = (record: object) => ({ results: [record] });
const inbox = (fields: object) => success(messages.load, page({ ...unread, ...fields }));

test.each([
  ['an unread message to the owner', inbox({ membershipType: 'owner' }), true, false],
  ['an unread message to the sitter', inbox({ membershipType: 'sitter' }), false, true],
  ['a read one', inbox({ membershipType: 'owner', isRead: true }), false, false],
  ["the member's own", inbox({ membershipType: 'sitter', sentBy: 'me' }), false, false],
  [
    'one that came with an application',
    success(sitter.loadApplications, page({ id: '1', lastMessage: unread })),
    false,
    true,
  ],
  [
    'a sit that counts one',
    success(owner.loadOpenAssignments, page({ id: '1', newMessagesCount: 1 })),
    true,
    false,
  ],
  [
    'a conversation archived unseen',
    success(owner.archiveConversations, {}, { contactId: 'c1' }),
    false,
    false,
  ],
  [
    'an unread one that the archive then lists',
    [
      inbox({ membershipType: 'owner', contactId: 'c1' }),
      success(owner.archiveConversations, {}, { contactId: 'c1' }),
      success(messages.loadArchived, page({ ...unread, membershipType: 'owner', contactId: 'c1' })),
    ],
    false,
    false,
  ],
])('what %s is news to', (_case, answer, toOwner, toSitter) => {
  const state = stateAfter(...[answer].flat());
  expect(selectors.app.hasOwnerNewNotifications(state)).toBe(toOwner);
  expect(selectors.app.hasSitterNewMessage(state)).toBe(toSitter);
});

test('the inbox tells an owner with whom they have talked, so that no thread is read for it', () => {
  const talksTo = (contactId: string, membershipType: string) =>
    selectors.app.hasOwnerConversation(stateAfter(inbox({ membershipType, contactId })), 'c1');
  expect([talksTo('c1', 'owner'), talksTo('c1', 'sitter'), talksTo('c2', 'owner')]).toEqual([
    true,
    false,
    false,
  ]);
});

const applicant = (id: string, fields = {}) => ({
  id: `of ${id}`,
  profile: { id: `profile of ${id}`, user: { id } },
  ...fields,
});
const [gus, ivy] = [applicant('c1'), applicant('c2')];
const fromIvy = { ...unread, id: 'm2', senderId: 'c2' };

test.each([
  ['of Gus alone', { recentApplications: [gus] }, [], true],
  ['of somebody else', { recentApplications: [ivy] }, [], false],
  ['of Gus and of Ivy, who has an unread message', { recentApplications: [gus, ivy] }, [fromIvy], false],
  [
    'of Gus and of Ivy, whose unread message came with the dates alone',
    { recentApplications: [gus, applicant('c2', { lastMessage: fromIvy })] },
    [],
    false,
  ],
  ['of Gus and of Ivy, whose message is read', { recentApplications: [gus, ivy] }, [], true],
  [
    'of more than they name, among them Ivy, who has an unread message',
    { recentApplications: [gus], applicationsCount: 2 },
    [fromIvy],
    false,
  ],
  [
    'of more than they name, while nothing else is unread',
    { recentApplications: [ivy], applicationsCount: 2 },
    [],
    true,
  ],
  ['of Gus, who sits then', { profile: gus.profile }, [fromIvy], true],
  ['of nobody that they name, while nothing else is unread', {}, [], true],
  ['of nobody that they name, while another message is unread', {}, [fromIvy], false],
])('whether dates with news %s lose their mark when his thread is read', (_whose, sit, others, isRead) => {
  const state = stateAfter(
    // A push says that their conversation is no longer archived, before any message of it is known.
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
