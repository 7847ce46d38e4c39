/*
 * Gathers the steps of all kinds into one table and runs a single step by its name. Plain
 * navigation is defined here, and the other groups are merged in from their own modules. For each
 * step the signed-in member is looked up afresh, the step is checked against what that member may
 * do, and it then gets a source of random choices made from the given seed. The result goes back
 * unchanged, with undefined for a step that had nothing to do.
 */
import { actions } from '../../../../app/actions/actions';
import { createNextPageLoad } from '../../../../app/actions/requests/nextPage';
import { partiesOf } from '../../../../app/model/conversations';
import { randomFrom } from '../../../../artwork/random';
import type { StepResult } from '../../types';
import { pages, threadOf } from '../pages';
import { contactsOf, isActive, signedInMember, store } from '../store';
import { agreed } from './agreedSits';
import { applications } from './applications';
import { decisions } from './decisions';
import { membership } from './membership';
import { opinions } from './opinions';
import { ownThings } from './ownThings';
import { searching } from './searching';
import { sits } from './sits';
import type { Step } from './step';
import { talk } from './talk';

const { api, app } = actions;

const navigation = {
  opensHome() {
    pages.home();
    return { summary: 'opens the home screen' };
  },
  opensInbox() {
    pages.inbox();
    return { summary: 'opens the inbox' };
  },
  opensConversation(me, random) {
    const contact = random.pick(contactsOf(me));
    pages.conversation(me, contact);
    return { summary: `opens the conversation with ${contact.name}` };
  },
  scrollsBack(me, random) {
    const contact = random.pick(contactsOf(me));
    const conversation = pages.conversation(me, contact);
    // The last entry is taken as the oldest message, so the thread has to run from newest to
    // oldest.
    const oldest = threadOf(conversation).at(-1);
    if (!oldest) return undefined;
    const { side, contactId } = partiesOf(conversation);
    // The next page is the ordinary load of this conversation, continued from the id of the oldest
    // message shown.
    store.dispatch(
      createNextPageLoad(api[side].loadConversations({ id: contactId, data: { contactId } }), oldest.id),
    );
    return { summary: `scrolls to older messages of ${contact.name}` };
  },
  goesBack() {
    store.dispatch(app.navigation.back());
    return { summary: 'goes back' };
  },
  signsOut() {
    store.dispatch(app.logout());
    return { summary: 'signs out', signsOut: true };
  },
} satisfies Record<string, Step>;

/**
 * The groups share one set of names. If two of them used the same name, the later one would
 * silently replace the earlier.
 */
const steps = {
  ...navigation,
  ...talk,
  ...applications,
  ...decisions,
  ...sits,
  ...agreed,
  ...opinions,
  ...searching,
  ...ownThings,
  ...membership,
};

/**
 * Taken from the table, so a step added to a group can be named without a change here.
 */
export type StepName = keyof typeof steps;

/** The steps of members who have no home or profile, or whose plan has ended. */
const forNewcomers: object = { ...ownThings, ...membership, goesBack: true, signsOut: true };

/** Takes the step, if there is anything to press. */
export function take(name: StepName, seed: number, words: string): StepResult {
  // Nobody may be signed in. Then `me` is undefined and the last line returns it without running a
  // step.
  const me = signedInMember();
  // Only the keys of `forNewcomers` matter, which is why some values are simply `true`. Steps
  // outside it may call `contactsOf` and use the outcome unchecked, so they must not run for a
  // member without contacts.
  if ((me?.hasNoContacts || !isActive()) && !(name in forNewcomers)) return undefined;
  return me && (steps[name] as Step)(me, randomFrom(seed), words);
}
