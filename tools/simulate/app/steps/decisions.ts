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

interface Decision {
  send: (payload: { data: ApplicationIds & { message?: string } }) => ApiAction;
  /** What the application then holds at the marketplace. */
  holds: Partial<Application>;
  /** A "no" has a page that asks for a few words, and an editor for these. */
  no?: [scene: string, keepWords: (payload: { data: MessageDraft }) => AppAction<object>];
  /** Other applications of this stage offer it not. */
  isFor?: (application: Application) => boolean;
}

/** What the card of an application offers, by where that stands. */
const DECISIONS: Record<Person['side'], Partial<Record<Stage, Record<string, Decision>>>> = {
  owner: {
    invited: {
      cancels: {
        send: api.owner.cancelOpenAssignmentInvitation,
        holds: { hasOwnerCancelled: true },
        no: ['InvitationCancel', app.owner.updateCancelInvitationMessage],
      },
    },
    requested: {
      unconfirms: {
        send: api.owner.unconfirmOpenAssignmentApplication,
        holds: { hasOwnerConfirmed: false },
        no: ['ApplicationUnconfirm', app.owner.updateUnconfirmedApplicationMessage],
      },
    },
    pending: {
      confirms: { send: api.owner.confirmOpenAssignmentApplication, holds: { hasOwnerConfirmed: true } },
      declines: {
        send: api.owner.declineOpenAssignmentApplication,
        holds: { hasOwnerDeclined: true },
        no: ['ApplicationDecline', app.owner.updateDeclineApplicationMessage],
      },
      pins: {
        send: api.owner.shortlistOpenAssignmentApplication,
        holds: { isShortlisted: true },
        isFor: ({ isShortlisted }) => !isShortlisted,
      },
      unpins: {
        send: api.owner.unshortlistOpenAssignmentApplication,
        holds: { isShortlisted: false },
        isFor: ({ isShortlisted }) => Boolean(isShortlisted),
      },
    },
  },
  sitter: {
    invited: {
      accepts: { send: api.sitter.confirmInvitation, holds: { isInvitationAcknowledged: true } },
      declines: {
        send: api.sitter.declineInvitation,
        holds: { hasSitterDeclined: true },
        no: ['InvitationDecline', app.sitter.updateDeclineInvitationMessage],
      },
    },
    requested: {
      agrees: { send: api.sitter.confirmApplication, holds: { hasSitterConfirmed: true } },
      declines: {
        send: api.sitter.declineSitConfirmation,
        holds: { hasSitterCancelled: true },
        no: ['SitConfirmationDecline', app.sitter.updateDeclineSitConfirmationMessage],
      },
    },
    pending: {
      cancels: {
        send: api.sitter.cancelApplication,
        holds: { hasSitterCancelled: true },
        no: ['ApplicationCancel', app.sitter.updateCancelApplicationMessage],
      },
    },
    datesChanged: {
      accepts: { send: api.sitter.confirmAssignmentDateChange, holds: { hasAssignmentDatesChanged: false } },
      declines: {
        send: api.sitter.declineAssignmentDateChange,
        holds: { hasSitterCancelled: true },
        no: ['DateChangeDecline', app.sitter.updateDeclineDateChangeMessage],
      },
    },
  },
};

export const decisions = {
  decides(me, random, words) {
    const contact = random.pick(contactsOf(me));
    pages.conversation(me, contact);
    const applications =
      me.side === 'owner'
        ? selectors.getOwnerSitterApplicationsInvitations(state(), contact.profileId ?? '')
        : selectors.getSitterOwnerApplicationsInvitations(state(), contact.id);
    const choices = applications.flatMap((application) =>
      Object.entries(DECISIONS[me.side][stageOf(application, false)] ?? {}).flatMap(([verb, decision]) =>
        (decision.isFor?.(application) ?? true) ? { application, verb, decision } : [],
      ),
    );
    if (!choices.length) return undefined;
    const { application, verb, decision } = random.pick(choices);
    const { id, assignmentId = '', listingId = '' } = application;
    const { send, holds, no } = decision;
    const summary = `${verb} ${application.isInvited ? 'invitation' : 'application'} ${id} with ${contact.name}`;
    const isDecided: EffectCheck = ({ applications: all }) => hasFields(all.find(String(id)), holds);

    const ids = { id, assignmentId, listingId };
    // A "yes" leaves the conversation open.
    if (!no)
      return pressIfEnabled({ callerScene: undefined, ...send({ data: ids }) }, isDecided)
        ? { summary }
        : undefined;

    const [scene, keepWords] = no;
    const params = { applicationId: id, assignmentId, listingId };
    const callerScene = open({ scene, params } as SceneTarget, app[me.side].loadApplication({ data: ids }));
    if (random.chance(0.5))
      return pressIfEnabled(send({ data: ids }), isDecided)
        ? { summary, withoutMessageTo: contact.id }
        : undefined;
    // The way to the editor rests as well.
    if (isRunning(send({ data: ids }))) return undefined;
    open({ scene: `${scene}Message`, params: { ...params, callerScene } } as SceneTarget);
    store.dispatch(keepWords({ data: { ...params, message: words } }));
    const writes = { kind: 'decision', words, by: me.id, to: contact.id } as const;
    const isSent = pressIfEnabled(send({ data: { ...ids, message: words } }), isDecided);
    return { summary: `${summary}, with "${words}"${isSent ? '' : ', and finds the button busy'}`, writes };
  },
} satisfies Record<string, Step>;
