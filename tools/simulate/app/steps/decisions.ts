/*
 * Lets a member answer an application or invitation in a conversation, as the card shown there
 * allows. A table maps the member's side and the application's stage to the possible verbs, and
 * each verb to its request, its expected result and, for a refusal, the scenes and draft that go
 * with it. The step opens a conversation, gathers the choices over its applications and plays one.
 * A "yes" is pressed in the conversation itself, while a "no" goes through a scene of its own,
 * with or without a written message.
 */
import { actions } from '../../../../app/actions/actions';
import type { ApiAction, AppAction } from '../../../../app/actions/actionTypes';
import type { ApplicationIds } from '../../../../app/actions/app/marketplaceData';
import type { SceneTarget } from '../../../../app/model/navigation/params';
import type { Application } from '../../../../app/model/records/assignments';
import type { MessageDraft } from '../../../../app/model/records/drafts';
import { type Stage, stageOf } from '../../../../app/scenes/conversations/shared/application/stageOf';
import { selectors } from '../../../../app/selectors/selectors';
import type { EffectCheck, Person } from '../../types';
import { pages } from '../pages';
import { contactsOf, isRunning, open, pressIfEnabled, state, store } from '../store';
import { hasFields, type Step } from './step';

const { api, app } = actions;

/**
 * One row of the table below. The presence of `no` selects the path that `decides` takes, so a
 * refusal without it would be sent straight from the conversation.
 */
interface Decision {
  /**
   * The same function serves both forms of a refusal, which differ only in whether `message` is
   * present. Its result is also used to ask whether such a request is still running.
   */
  send: (payload: { data: ApplicationIds & { message?: string } }) => ApiAction;
  /** Fields of the application at the marketplace, once the decision has taken effect. */
  result: Partial<Application>;
  /** For a "no": the scene that suggests adding a message, and the action that saves the message's draft. */
  no?: [scene: string, saveDraft: (payload: { data: MessageDraft }) => AppAction<object>];
  /** Whether the card offers the decision for this application. By default it does for all of the stage. */
  isFor?: (application: Application) => boolean;
}

/** The decisions that the card of an application offers, by the application's stage. */
const DECISIONS: Record<Person['side'], Partial<Record<Stage, Record<string, Decision>>>> = {
  owner: {
    invited: {
      cancels: {
        send: api.owner.cancelOpenAssignmentInvitation,
        result: { hasOwnerCancelled: true },
        no: ['InvitationCancel', app.owner.updateCancelInvitationMessage],
      },
    },
    requested: {
      unconfirms: {
        send: api.owner.unconfirmOpenAssignmentApplication,
        result: { hasOwnerConfirmed: false },
        no: ['ApplicationUnconfirm', app.owner.updateUnconfirmedApplicationMessage],
      },
    },
    pending: {
      confirms: { send: api.owner.confirmOpenAssignmentApplication, result: { hasOwnerConfirmed: true } },
      declines: {
        send: api.owner.declineOpenAssignmentApplication,
        result: { hasOwnerDeclined: true },
        no: ['ApplicationDecline', app.owner.updateDeclineApplicationMessage],
      },
      pins: {
        send: api.owner.shortlistOpenAssignmentApplication,
        result: { isShortlisted: true },
        // An application with no value here counts as not pinned, so exactly one of `pins` and
        // `unpins` is on offer.
        isFor: ({ isShortlisted }) => !isShortlisted,
      },
      unpins: {
        send: api.owner.unshortlistOpenAssignmentApplication,
        result: { isShortlisted: false },
        isFor: ({ isShortlisted }) => Boolean(isShortlisted),
      },
    },
  },
  sitter: {
    invited: {
      accepts: { send: api.sitter.confirmInvitation, result: { isInvitationAcknowledged: true } },
      declines: {
        send: api.sitter.declineInvitation,
        result: { hasSitterDeclined: true },
        no: ['InvitationDecline', app.sitter.updateDeclineInvitationMessage],
      },
    },
    requested: {
      agrees: { send: api.sitter.confirmApplication, result: { hasSitterConfirmed: true } },
      declines: {
        send: api.sitter.declineSitConfirmation,
        result: { hasSitterCancelled: true },
        no: ['SitConfirmationDecline', app.sitter.updateDeclineSitConfirmationMessage],
      },
    },
    pending: {
      cancels: {
        send: api.sitter.cancelApplication,
        result: { hasSitterCancelled: true },
        no: ['ApplicationCancel', app.sitter.updateCancelApplicationMessage],
      },
    },
    datesChanged: {
      accepts: { send: api.sitter.confirmAssignmentDateChange, result: { hasAssignmentDatesChanged: false } },
      declines: {
        send: api.sitter.declineAssignmentDateChange,
        result: { hasSitterCancelled: true },
        no: ['DateChangeDecline', app.sitter.updateDeclineDateChangeMessage],
      },
    },
  },
};

export const decisions = {
  // Choosing and playing are separate: first the list of possible decisions is built, then one is
  // picked and carried out by its row in the table.
  decides(me, random, words) {
    const contact = random.pick(contactsOf(me));
    // The conversation is opened before the applications are read from the state, and the buttons
    // of a "yes" are on this page.
    pages.conversation(me, contact);
    const applications =
      me.side === 'owner'
        ? selectors.getOwnerSitterApplicationsInvitations(state(), contact.profileId ?? '')
        : selectors.getSitterOwnerApplicationsInvitations(state(), contact.id);
    // Each pair of application and verb is one choice. For an owner, a pending application that
    // isn't pinned gives `confirms`, `declines` and `pins`, because `isFor` drops `unpins`. A
    // stage that has no row for this side gives nothing.
    const choices = applications.flatMap((application) =>
      Object.entries(DECISIONS[me.side][stageOf(application, false)] ?? {}).flatMap(([verb, decision]) =>
        (decision.isFor?.(application) ?? true) ? { application, verb, decision } : [],
      ),
    );
    if (!choices.length) return undefined;
    const { application, verb, decision } = random.pick(choices);
    const { id, assignmentId = '', listingId = '' } = application;
    const { send, result, no } = decision;
    const summary = `${verb} ${application.isInvited ? 'invitation' : 'application'} ${id} with ${contact.name}`;
    // The check looks at the marketplace's own record, not at the app's state, and compares just
    // the fields named in `result`.
    const isDecided: EffectCheck = ({ applications: all }) => hasFields(all.find(String(id)), result);

    const ids = { id, assignmentId, listingId };
    // A "yes" has no `callerScene`. So its success closes no page, and the conversation stays open.
    if (!no)
      return pressIfEnabled({ callerScene: undefined, ...send({ data: ids }) }, isDecided)
        ? { summary }
        : undefined;

    const [scene, saveDraft] = no;
    // The scenes and the drafts call the application `applicationId`, whereas the requests call it
    // `id`. Hence the two sets of identifiers.
    const params = { applicationId: id, assignmentId, listingId };
    // The table holds the scene's name as a plain string, so the compiler can't match it with its
    // parameters. A new row must therefore name a scene that takes these three.
    const callerScene = open({ scene, params } as SceneTarget, app[me.side].loadApplication({ data: ids }));
    // Half of the refusals skip the message. The result then names the contact in
    // `withoutMessageTo` and has no `writes`.
    if (random.chance(0.5))
      return pressIfEnabled(send({ data: ids }), isDecided)
        ? { summary, withoutMessageTo: contact.id }
        : undefined;
    // The button that opens the editor is disabled too while the change is in flight.
    if (isRunning(send({ data: ids }))) return undefined;
    // The editor's name is derived from that of the first scene: `InvitationCancel` leads to
    // `InvitationCancelMessage`. A new refusal needs both scenes. The `callerScene` of the first
    // one is passed on.
    open({ scene: `${scene}Message`, params: { ...params, callerScene } } as SceneTarget);
    // The draft is saved as typing would save it, and the request below carries the same words.
    store.dispatch(saveDraft({ data: { ...params, message: words } }));
    const writes = { kind: 'decision', words, by: me.id, to: contact.id } as const;
    // A busy button doesn't undo the step here: the words are already in the draft, so they are
    // reported in `writes` either way.
    const isSent = pressIfEnabled(send({ data: { ...ids, message: words } }), isDecided);
    return { summary: `${summary}, with "${words}"${isSent ? '' : ', and finds the button busy'}`, writes };
  },
} satisfies Record<string, Step>;
