import { kilometresBetween } from '../marketplace/places';
import type { Listing, Member, Profile } from '../marketplace/records';
import type { Builders } from './builders';
import { Calendar, type Days } from './calendar';
import type { CreatedHome } from './community';
import type { Stay } from './homes/home';
import { SITTERS } from './sitters/sitters';
import { namesOf, pickText } from './texts';

/** The first day and the length of open dates. They vary, so that searches find different ones. */
const OPEN_DATES = [
  [2, 3],
  [9, 7],
  [16, 2],
  [24, 10],
  [33, 14],
  [45, 21],
  [58, 6],
  [72, 30],
  [95, 12],
  [130, 60],
  [160, 4],
  [200, 180],
] as const;

/** The number of applicants for a home's next dates, if there are enough sitters. */
const APPLICANTS = [0, 2, 1, 3, 0, 1, 2, 6, 1] as const;

/** The longest distance that sitters travel, in km, and their longest stay, in days. */
const FARTHEST = 2600;
const LONGEST = 30;

interface Guest {
  name: string;
  sitter: Member;
  profile: Profile;
  /** The sitter's texts that no application has used yet. */
  applicationTexts: string[];
}

class EverydayLife {
  private readonly calendar: Calendar;
  private readonly guests: ReadonlyMap<string, Guest>;

  constructor(private readonly make: Builders) {
    const { marketplace } = make;
    this.calendar = new Calendar(marketplace);
    const applicationTexts = new Map(SITTERS.map((sitter) => [sitter.name, sitter.applicationTexts]));
    this.guests = new Map(
      marketplace.profiles.all().map((profile) => {
        const sitter = marketplace.members.get(profile.sitterId);
        const name = `${sitter.settings.firstName} ${sitter.settings.lastName}`;
        return [name, { name, sitter, profile, applicationTexts: [...(applicationTexts.get(name) ?? [])] }];
      }),
    );
  }

  /** Adds a past sit on the nearest days on which both were free. It leaves no conversation. */
  addPastSit(listing: Listing, { sitter: name, days, review, feedback }: Stay, daysAgo: number): void {
    const guest = this.guests.get(name);
    if (!guest) throw new Error(`Nobody called ${name} sits.`);
    const { sitter, profile } = guest;
    const wish = { from: 1 - daysAgo - days, to: -daysAgo };
    const when = this.calendar.findFree(wish, 'past', listing.id, profile.id);
    this.calendar.plan(when, listing.id, profile.id);
    const sit = this.make.sit(listing, { ...when, profileId: profile.id });
    this.make.application(sit, sitter, {
      message: null,
      daysAgo: 20 - when.from,
      hasOwnerConfirmed: true,
      hasSitterConfirmed: true,
    });
    if (review) this.make.review(sit, { description: review });
    if (feedback) this.make.feedback(sit, { description: feedback });
  }

  /** Adds the home's next open dates with applicants, but none who have already stayed there. */
  addOpenDates({ home, listing }: CreatedHome, nth: number): void {
    // Homes that use the same row of the table get different days.
    const round = Math.floor(nth / OPEN_DATES.length);
    for (let order = 0; order <= nth % 2; order += 1) {
      const [first, length] = pickText<readonly [number, number]>(OPEN_DATES, nth + order * 5);
      const from = first + round * 2;
      const wish = { from, to: from + length + (round % 3) };
      const when = this.calendar.findFree(wish, 'future', listing.id);
      this.calendar.plan(when, listing.id);
      const sit = this.make.sit(listing, {
        ...when,
        isReviewing: nth % 13 === 12,
        isApproximateDates: nth % 6 === 5,
      });
      if (order > 0 || length > LONGEST) continue;
      const strangers = this.interested(listing, when).filter(({ name }) =>
        home.stays.every(({ sitter }) => sitter !== name),
      );
      for (const guest of strangers.slice(0, pickText(APPLICANTS, nth))) {
        const message = this.withNames(guest.applicationTexts.shift(), listing);
        this.make.application(sit, guest.sitter, { message, daysAgo: 1 + (nth % 5) });
        this.calendar.plan(when, guest.profile.id);
      }
    }
  }

  /** Sitters who have experience with the animals and are free, the nearest first. */
  private interested({ location, pets }: Listing, when: Days): Guest[] {
    const distanceOf = ({ profile }: Guest) =>
      location?.coordinates && profile.location
        ? kilometresBetween(location.coordinates, profile.location.coordinates)
        : Number.POSITIVE_INFINITY;
    return [...this.guests.values()]
      .filter(
        ({ profile, applicationTexts }) =>
          applicationTexts.length > 0 &&
          pets.every(({ animal }) => profile.animals.includes(animal)) &&
          this.calendar.isFree(when, profile.id),
      )
      .map((guest) => ({ guest, distance: distanceOf(guest) }))
      .filter(({ distance }) => distance < FARTHEST)
      .sort((a, b) => a.distance - b.distance)
      .map(({ guest }) => guest);
  }

  private withNames(text = '', { ownerId, pets }: Listing): string {
    const { firstName } = this.make.marketplace.members.get(ownerId).settings;
    return text.replace('{owner}', firstName).replaceAll('{pets}', namesOf(pets));
  }
}

/** Adds past sits, open dates and applicants to the homes. */
export const everydayLife = (make: Builders, homes: readonly CreatedHome[]): void => {
  const life = new EverydayLife(make);
  for (const [nth, created] of homes.entries()) {
    const { home, listing } = created;
    for (const [order, stay] of home.stays.entries()) {
      life.addPastSit(listing, stay, 6 + (((nth + order * 5) * 13) % 75));
    }
    // Homes without open dates come last in the search.
    if (!home.hasNoOpenDates) life.addOpenDates(created, nth);
  }
};
