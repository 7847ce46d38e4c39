/*
 * Shows a member how far their verification has got, takes their request to delete the account,
 * and applies what the forms on both pages send. Each submit button carries an `intent`, which the
 * handler registered under the same path reads back. The verification page and `passCheck` share
 * `verificationLevel` on the member's own profile: the page offers the next check, and the handler
 * raises the level. The deletion page and its handler share `deletionRequestedOn` in the same way.
 * The handler only notes or clears that date.
 */
import { entry } from '../marketplace/entry';
import { type Access, ownProfile } from '../operations/access';
import { invalid } from '../server/errorReply';
import { read, text } from '../server/input';
import { closeButton, field, form, html, longDate, note, paragraph, submit } from './markup';
import type { SiteSection } from './site';

const VERIFICATIONS = '/user/verifications/';
const DELETION = '/delete-account/';

/**
 * The keys are what `passCheck` accepts as `paper`, the values are the labels in the form. Both
 * use this object, so a new paper needs just one more entry.
 */
const PAPERS = {
  passport: 'Passport',
  licence: 'Driving licence',
  card: 'National identity card',
};

/**
 * Passing `undefined` as `content` brings back the default note. A check that is neither done nor
 * available yet therefore shows "Not yet" and no form, as the background check does at level
 * `basic`.
 */
const check = (name: string, isDone: boolean, content = note(isDone ? '✓ Done' : 'Not yet')) =>
  html`<section><h3>${name}</h3>${content}</section>`;

/** The verifications must be done in order, so each one makes the next available. */
const verifications = (visit: Access) => {
  const { verificationLevel: level } = ownProfile(visit);
  const { phone } = visit.member.settings;
  const identity = html`${note('We compare it with an official paper of yours.')}${form(
    VERIFICATIONS,
    [
      field({ name: 'paper', label: 'Which one have you got to hand?', options: PAPERS }),
      submit('Check my ID', { intent: 'standard' }),
    ],
    { stays: true },
  )}`;
  const background = html`${note('Evident, an outside provider, looks for criminal records in your name.')}${form(
    VERIFICATIONS,
    [submit('Start my background check', { intent: 'enhanced' })],
    { stays: true },
  )}`;
  return html`${paragraph('Pet parents hand you their keys. Each check that you’ve passed shows on your profile.')}
${check('Email', true)}${check('Phone number', phone !== '', phone === '' ? note('Add it in the app, under Settings, Account.') : undefined)}
${check('ID', level !== 'basic', level === 'basic' ? identity : undefined)}
${check('Background', level === 'enhanced', level === 'standard' ? background : undefined)}${closeButton()}`;
};

/**
 * Raises the level by at most one step per request, from `basic` to `standard` to `enhanced`. Both
 * branches also test the current level, so an `enhanced` request at level `basic`, or a form sent
 * twice, changes nothing and raises no error.
 */
const passCheck = (visit: Access, body: unknown): void => {
  const profile = ownProfile(visit);
  const { intent } = read(body, { intent: text });
  if (intent === 'enhanced' && profile.verificationLevel === 'standard') {
    profile.verificationLevel = 'enhanced';
  } else if (intent === 'standard' && profile.verificationLevel === 'basic') {
    // The paper is read only in this branch, because the form for the background check has no such
    // field. It is compared with the list and not stored.
    if (!entry(PAPERS, read(body, { paper: text }).paper)) throw invalid('paper', 'Unknown paper.');
    profile.verificationLevel = 'standard';
  }
};

const deletion = ({ member: { settings, deletionRequestedOn } }: Access) =>
  deletionRequestedOn
    ? html`${paragraph(`You asked us on ${longDate(deletionRequestedOn)} to delete your account, ${settings.firstName}. Until it’s gone you can still change your mind.`)}${form(
        DELETION,
        [submit('Keep my account', { intent: 'keep' })],
        { stays: true },
      )}`
    : html`${paragraph(`This is for good, ${settings.firstName}. Your name, photos, messages, and your listing or profile all go. Reviews that you wrote stay, without your name.`)}
${paragraph('If you’ve agreed to a sit, please tell the other side first. They’re counting on you.')}${form(
  DELETION,
  [submit('Ask for my account to be deleted', { intent: 'delete' })],
  { stays: true },
)}`;

export const account: SiteSection = {
  pages: {
    [VERIFICATIONS]: { title: 'Verifications', content: verifications },
    [DELETION]: { title: 'Delete account and data', content: deletion },
  },
  changes: {
    [VERIFICATIONS]: passCheck,
    // Any intent other than `delete` clears the date, so `keep` needs no case of its own.
    [DELETION]: ({ marketplace, member }, body) => {
      const { intent } = read(body, { intent: text });
      member.deletionRequestedOn = intent === 'delete' ? marketplace.clock.today() : undefined;
    },
  },
};
