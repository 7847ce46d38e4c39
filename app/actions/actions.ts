import { account } from './api/account';
import { animals } from './api/animals';
import { content } from './api/content';
import { medias } from './api/medias';
import { messages } from './api/messages';
import { notifications } from './api/notifications';
import { owner } from './api/owner';
import { places } from './api/places';
import { plans } from './api/plans';
import { policies } from './api/policies';
import { search } from './api/search';
import { session } from './api/session';
import { sitter } from './api/sitter';
import { verifications } from './api/verifications';
import { version } from './api/version';
import { account as accountApp } from './app/account';
import { base } from './app/base';
import { linking as linkingApp } from './app/linking';
import { medias as mediasApp } from './app/medias';
import { messages as messagesApp } from './app/messages';
import * as navigation from './app/navigation';
import { notifications as notificationsApp } from './app/notifications';
import { owner as ownerApp } from './app/owner';
import { accountAllMembershipPlans } from './app/scenes';
import { search as searchApp } from './app/search';
import { settings as settingsApp } from './app/settings';
import { sitter as sitterApp } from './app/sitter';

/** Creators of every action that scenes and workflows dispatch. */
export const actions = {
  api: {
    account: account.actions,
    animals: animals.actions,
    medias: medias.actions,
    messages: messages.actions,
    notifications: notifications.actions,
    owner: owner.actions,
    search: search.actions,
    session: session.actions,
    sitter: sitter.actions,
    plans: plans.actions,
    places: places.actions,
    policies: policies.actions,
    content: content.actions,
    verifications: verifications.actions,
    version: version.actions,
  },
  app: {
    ...base.actions,
    account: accountApp.actions,
    medias: mediasApp.actions,
    messages: messagesApp.actions,
    notifications: notificationsApp.actions,
    linking: linkingApp.actions,
    owner: ownerApp.actions,
    search: searchApp.actions,
    settings: settingsApp.actions,
    sitter: sitterApp.actions,
    scenes: { accountAllMembershipPlans: accountAllMembershipPlans.actions },
    navigation: { ...navigation },
  },
};

/** Type strings and request settings of the same actions, under the same names. */
export const actionsSettings = {
  api: {
    account: account.settings,
    animals: animals.settings,
    medias: medias.settings,
    messages: messages.settings,
    notifications: notifications.settings,
    owner: owner.settings,
    search: search.settings,
    session: session.settings,
    sitter: sitter.settings,
    plans: plans.settings,
    places: places.settings,
    policies: policies.settings,
    content: content.settings,
    verifications: verifications.settings,
    version: version.settings,
  },
  app: {
    ...base.settings,
    account: accountApp.settings,
    medias: mediasApp.settings,
    messages: messagesApp.settings,
    notifications: notificationsApp.settings,
    linking: linkingApp.settings,
    owner: ownerApp.settings,
    search: searchApp.settings,
    settings: settingsApp.settings,
    sitter: sitterApp.settings,
    scenes: { accountAllMembershipPlans: accountAllMembershipPlans.settings },
  },
};

export const settings = actionsSettings.api;
