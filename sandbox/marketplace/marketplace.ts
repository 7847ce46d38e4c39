import { randomUUID } from 'node:crypto';
import type { Dialect } from '../server/dialect';
import { notFound } from '../server/errorReply';
import type { Clock } from './clock';
import type {
  Application,
  ArchivedConversation,
  Listing,
  Member,
  Message,
  Notification,
  Profile,
  Sit,
  Upload,
} from './records';
import { Sessions } from './sessions';
import { Table } from './table';

/** Messages with the same time are sorted by id. */
export const newestFirst = (a: { id: string; sendDate: string }, b: { id: string; sendDate: string }) =>
  b.sendDate.localeCompare(a.sendDate) || Number(b.id) - Number(a.id);

/**
 * All records of one sandbox. The ids of each kind of record have their own range, so that an id of the wrong kind finds
 * nothing.
 */
export class Marketplace {
  readonly members = new Table<Member>(1000);
  readonly listings = new Table<Listing>(2000);
  readonly profiles = new Table<Profile>(3000);
  readonly sits = new Table<Sit>(4000);
  readonly applications = new Table<Application>(5000);
  readonly messages = new Table<Message>(60_000);
  readonly notifications = new Table<Notification>(70_000);
  readonly sessions = new Sessions(this.members);
  /** Photos that members have sent. */
  readonly uploads = new Table<Upload>(90_000);
  /** The pieces received so far, by upload token and file. */
  readonly unfinishedUploads = new Map<string, string[]>();
  /** Each token is valid for one file of one member. */
  readonly uploadTokens = new Map<string, string>();
  /** Member ids by pass. A web page contains a pass instead of the member's session token. */
  readonly pagePasses = new Map<string, string>();
  archived: ArchivedConversation[] = [];
  /** For photos, reviews, pets and other records that live inside another one. */
  private lastPartId = 80_000;
  private lastSavedSearchId = 9_998;

  /** Called with every new notification. */
  onNotification?: (notification: Notification) => void;

  constructor(
    readonly clock: Clock,
    public dialect: Dialect = {},
  ) {}

  /** The ids pass from four digits to five, so that a client that sorts them as texts shows a wrong order. */
  savedSearchId(): string {
    this.lastSavedSearchId += 1;
    return String(this.lastSavedSearchId);
  }

  partId(): string {
    this.lastPartId += 1;
    return String(this.lastPartId);
  }

  pagePass(member: Member): string {
    const pass = randomUUID();
    this.pagePasses.set(pass, member.id);
    return pass;
  }

  /** Whether the member has paid, and the membership hasn't ended. */
  isActive({ isRedacted, membership }: Member): boolean {
    return !isRedacted && (membership.expiryDate ?? '') >= this.clock.today();
  }

  /** Throws "not found" if the sitter has left the marketplace. */
  shownProfile(profileId: string | undefined): Profile {
    const profile = this.profiles.get(profileId);
    if (this.members.get(profile.sitterId).isRedacted) throw notFound();
    return profile;
  }

  profileOf(memberId: string): Profile | undefined {
    return this.profiles.all().find(({ sitterId }) => sitterId === memberId);
  }

  listingsOf(memberId: string): Listing[] {
    return this.listings.where(({ ownerId }) => ownerId === memberId);
  }

  /** All dates of a listing that haven't been deleted, earliest first. */
  sitsOf(listingId: string): Sit[] {
    return this.sits
      .where((sit) => sit.listingId === listingId && !sit.isDeleted)
      .sort((a, b) => a.startDate.localeCompare(b.startDate));
  }

  /** Applications and invitations of one sit, newest first. */
  applicationsFor(sitId: string): Application[] {
    return this.applications.where((application) => application.sitId === sitId).reverse();
  }

  /** The owner and the sitter of an application, with their records. */
  partiesOf(application: Application) {
    const sit = this.sits.get(application.sitId);
    const listing = this.listings.get(sit.listingId);
    const profile = this.profiles.get(application.profileId);
    return { sit, listing, profile, ownerId: listing.ownerId, sitterId: profile.sitterId };
  }

  /** An unpublished listing is visible only to its owner, and to sitters with an application or an invitation there. */
  listingSeenBy(member: Member, listingId: string | undefined): Listing {
    const listing = this.listings.get(listingId);
    if (listing.publishedDate || listing.ownerId === member.id) return listing;
    const parties = this.applications.all().map((application) => this.partiesOf(application));
    if (parties.some((one) => one.listing === listing && one.sitterId === member.id)) return listing;
    throw notFound();
  }

  /** A conversation, newest message first. */
  messagesBetween(ownerId: string, sitterId: string): Message[] {
    return this.messages
      .where((message) => message.ownerId === ownerId && message.sitterId === sitterId)
      .sort(newestFirst);
  }

  memberByEmail(email: string): Member | undefined {
    const wanted = email.trim().toLowerCase();
    return this.members.all().find(({ settings }) => settings.email.toLowerCase() === wanted);
  }
}
