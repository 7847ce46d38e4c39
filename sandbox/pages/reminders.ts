/*
 * Shows the reminders of a listing to its owner, who can edit them, and to a sitter, who can only
 * read them. Both views group the same `listing.reminders` by day. The owner's forms post to one
 * path, whose handler either removes a reminder or adds one, and the next view reads the changed
 * list.
 */
import { entry } from '../marketplace/entry';
import type { Listing, Reminder } from '../marketplace/records';
import { type Access, ownListing, ownProfile } from '../operations/access';
import { invalid, notFound } from '../server/errorReply';
import { optional, read, text } from '../server/input';
import { closeButton, field, form, html, type Markup, note, submit } from './markup';
import type { SiteSection } from './site';

const SIT = '/accounts/profile/listing/:listingId/manual/:assignmentId/';
/**
 * Called with a real id it gives the target of the forms, and with `:listingId` the pattern under
 * which the handler is registered, so the two can't drift apart.
 */
const remindersPath = (listingId: string) => `/accounts/profile/listing/${listingId}/reminders/`;

/** In the order of the page. */
const DAYS = {
  daily: 'Every day',
  monday: 'Mondays',
  tuesday: 'Tuesdays',
  wednesday: 'Wednesdays',
  thursday: 'Thursdays',
  friday: 'Fridays',
  saturday: 'Saturdays',
  sunday: 'Sundays',
};

/** A section for each day with reminders, sorted by time. */
const byDay = ({ reminders = [] }: Listing, beside: (reminder: Reminder) => Markup | false = () => false) =>
  Object.entries(DAYS).map(([day, name]) => {
    // `filter` makes a new array, so sorting in place leaves the listing's own order alone. A
    // reminder without a time counts as an empty string and comes first; "09:00" comes before
    // "10:30" as text.
    const due = reminders
      .filter((reminder) => reminder.day === day)
      .sort((a, b) => (a.time ?? '').localeCompare(b.time ?? ''));
    const lines = due.map(
      (reminder) =>
        html`<div class="line"><p>${reminder.time && html`<strong>${reminder.time}</strong> `}${reminder.text}</p>${beside(reminder)}</div>`,
    );
    // A day without reminders gives `false` instead of an empty section.
    return due.length > 0 && html`<section><h3>${name}</h3>${lines}</section>`;
  });

/** The list of reminders, and a form for a new one. */
export const remindersEditor = (listing: Listing): Markup => {
  const path = remindersPath(listing.id);
  // Each reminder gets its own form, whose button sends the reminder's id as `removed`. That name
  // is what makes the handler remove instead of add.
  const removal = ({ id, text: what }: Reminder) =>
    form(
      path,
      [html`<button class="remove" name="removed" value="${id}" aria-label="Remove “${what}”">×</button>`],
      { stays: true },
    );
  // The names of these fields must match those that the handler reads: `text`, `day` and `time`.
  const fields = [
    field({ name: 'text', label: 'What should your sitter remember?' }),
    field({ name: 'day', label: 'When?', value: 'daily', options: DAYS }),
    field({ name: 'time', label: 'At what time?', type: 'time', isOptional: true }),
    submit('Add this reminder'),
  ];
  return html`<h2>Reminders for your sitter</h2>${byDay(listing, removal)}${form(path, fields, { stays: true })}`;
};

/** The reminders for a sitter who can see the home's guide. */
const remindersForSitter = (visit: Access) => {
  const { marketplace, params } = visit;
  const { id } = ownProfile(visit);
  const sits = marketplace.sitsOf(params.listingId ?? '');
  // One sit of this listing with the member's profile and a published guide is enough. Anyone else
  // gets "not found", before the listing is read.
  if (!sits.some(({ profileId, guide }) => profileId === id && guide?.publishedAt)) throw notFound();
  const listing = marketplace.listings.get(params.listingId);
  const none = note('There are no reminders for this sit. All that you need is in the Welcome Guide.');
  return html`${listing.reminders?.length ? byDay(listing) : none}${closeButton()}`;
};

export const reminders: SiteSection = {
  pages: {
    [`${SIT}homeowner/calendar/`]: {
      title: 'Reminders',
      content: (visit) => remindersEditor(ownListing(visit)),
    },
    [`${SIT}housesitter/calendar/`]: { title: 'Reminders', content: remindersForSitter },
  },
  changes: {
    [remindersPath(':listingId')]: (visit, body) => {
      const listing = ownListing(visit);
      // Reads only `removed` at first, because a removal comes without the fields of a new
      // reminder and would fail the second `read`.
      const { removed } = read(body, { removed: optional(text) });
      const kept = (listing.reminders ?? []).filter(({ id }) => id !== removed);
      // Without `removed` the copy still holds all reminders. It is stored before the new one is
      // checked, so a rejected reminder leaves the list with the same entries.
      listing.reminders = kept;
      if (removed) return;
      const { time, ...written } = read(body, { text, day: text, time: optional(text) });
      // `byDay` goes through `DAYS` only, so a reminder with another day would be stored but shown
      // nowhere.
      if (!entry(DAYS, written.day)) throw invalid('day', 'Unknown day.');
      // `kept` is the array that the listing now holds, so this push is what saves the reminder.
      // An empty time becomes `undefined`.
      kept.push({ id: visit.marketplace.partId(), ...written, time: time || undefined });
    },
  },
};
