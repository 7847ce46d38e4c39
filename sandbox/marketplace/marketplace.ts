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
} from './records';
import { Sessions } from './sessions';
import { Table } from './table';

/**
 * The memory of one sandbox. Ids of each kind begin in a range of their own, so that an id in the wrong
 * place finds nothing.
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
  archived: ArchivedConversation[] = [];
  /** For photos, reviews, pets and other records that live inside another one. */
  private lastPartId = 80_000;

  constructor(readonly clock: Clock) {}

  partId(): string {
    this.lastPartId += 1;
    return String(this.lastPartId);
  }

  memberByEmail(email: string): Member | undefined {
    const wanted = email.trim().toLowerCase();
    return this.members.all().find(({ settings }) => settings.email.toLowerCase() === wanted);
  }
}
