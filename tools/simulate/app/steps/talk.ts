import { actions } from '../../../../app/actions/actions';
import { selectors } from '../../../../app/selectors/selectors';
import type { EffectCheck, Person, StepResult } from '../../types';
import { conversationOf, pages } from '../pages';
import { contactsOf, idOfPhoto, pressIfEnabled, state, store } from '../store';
import type { Step } from './step';

const { api, app } = actions;

export function sendDraft(me: Person, contact: Person): StepResult {
  const conversation = conversationOf(me, contact);
  if (!selectors.app.getMessageDraft(state(), conversation)) return undefined;
  pages.conversation(me, contact);
  const body = selectors.app.getMessageDraft(state(), conversation);
  store.dispatch(app.messages.saveMessageDraft({ data: { ...conversation, body: '' } }));
  store.dispatch(app.messages.sendMessage({ data: { ...conversation, body } }));
  return { summary: `sends ${JSON.stringify(body)} to ${contact.name}` };
}

const isArchived =
  ({ id, side }: Person, contactId: unknown): EffectCheck =>
  ({ archived }) =>
    archived.some(
      (one) =>
        one.by === side &&
        [one.ownerId, one.sitterId].sort().join() === [id, contactId].map(String).sort().join(),
    );

export const talk = {
  writes(me, random, words) {
    const contact = random.pick(contactsOf(me));
    const conversation = pages.conversation(me, contact);
    const draft = selectors.app.getMessageDraft(state(), conversation);
    const body = draft ? `${draft}\n${words}` : words;
    store.dispatch(app.messages.saveMessageDraft({ data: { ...conversation, body } }));
    const writes = { kind: 'text', words, by: me.id, to: contact.id } as const;
    if (random.chance(0.2)) return { summary: `writes "${words}" to ${contact.name}, and leaves it`, writes };
    store.dispatch(app.messages.saveMessageDraft({ data: { ...conversation, body: '' } }));
    store.dispatch(app.messages.sendMessage({ data: { ...conversation, body } }));
    return { summary: `sends ${JSON.stringify(body)} to ${contact.name}`, writes };
  },
  sendsDraft: (me, random) => sendDraft(me, random.pick(contactsOf(me))),
  sendsPhoto(me, random, words) {
    const contact = random.pick(contactsOf(me));
    const conversation = pages.conversation(me, contact);
    const photo = { fileId: idOfPhoto(words), filePath: words, fileName: `${words}.jpg` };
    store.dispatch(app.sendMessagePhoto({ data: { ...conversation, ...photo } }));
    const writes = { kind: 'photo', words, by: me.id, to: contact.id } as const;
    return { summary: `sends the photo "${words}" to ${contact.name}`, writes };
  },

  archives(me, random) {
    pages.inbox();
    const rows = selectors.getInboxMessages(state());
    if (!rows.length) return undefined;
    const row = random.pick(rows);
    if (!pressIfEnabled(app.messages.archiveMessages({ data: [row] }), isArchived(me, row.contactId)))
      return undefined;
    return { summary: 'archives a conversation' };
  },
  unarchives(me, random) {
    store.dispatch(api.messages.loadArchived());
    const rows = selectors.getArchivedMessages(state());
    if (!rows.length) return undefined;
    const row = random.pick(rows);
    const isThere = isArchived(me, row.contactId);
    const taking = app.messages.unarchiveMessages({ data: [row] });
    if (!pressIfEnabled(taking, (marketplace) => !isThere(marketplace))) return undefined;
    return { summary: 'takes a conversation out of the archive' };
  },
} satisfies Record<string, Step>;
