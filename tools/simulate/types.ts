import type { Marketplace } from '../../sandbox/marketplace/marketplace';

/** A member in a run. An owner has a listing, a sitter a profile. */
export interface Person {
  id: string;
  name: string;
  email: string;
  password: string;
  side: 'owner' | 'sitter';
  listingId?: string;
  profileId?: string;
  /** Registered during this run, or works for the marketplace: has no conversations or sits with the others. */
  hasNoContacts?: true;
  isStaff?: true;
}

/** The member's lists as texts that can be compared: one text for each row, by the name of the list. */
export type VisibleState = Record<string, string[]>;

/** A text or photo by a member. `words` is unique, so it can be found anywhere; for a photo it is the file's content. */
export interface Writing {
  words: string;
  kind: 'text' | 'photo' | 'application' | 'invitation' | 'decision' | 'opinion' | 'reply';
  by: string;
  /** The id of the other member. For a reply to a review or to feedback, the id of the sit. */
  to: string;
  /** The phone may have deleted it unsent, for example because its writer has signed out. */
  mayBeGone?: true;
  /** The app has told the member that the photo wasn't sent. Unlike a text, it doesn't return to the message box. */
  isReportedUnsent?: true;
}

/** Checks at the marketplace whether a change has taken effect. */
export type EffectCheck = (marketplace: Marketplace) => unknown;

/** The toasts and the ended changes of one phone within the same ms. */
export interface Moment {
  at: number;
  toasts: string[];
  /** How many changes have succeeded. */
  successes: number;
  /** A change has ended in doubt: the app couldn't find out whether it took effect. */
  isInDoubt?: true;
}

/** A change that a member has sent, its effect at the marketplace, and its result as the app showed it. */
export interface Outcome {
  change: string;
  hasEffect: EffectCheck;
  /** Whether the marketplace was in the intended state before the request was sent. */
  hadEffectBefore?: boolean;
  /** Whether it has been in that state at any time until the change ended. */
  hasEverHadEffect?: boolean;
  /** Whether it was in that state when the change ended. */
  hasEffectNow?: boolean;
  /** Absent until the change has ended. A task has no `hasSucceeded`: only its toasts show how it ended. */
  ending?: { moment: Moment; hasSucceeded?: boolean };
}

/** A step that was taken, with a summary for the trail. Undefined if there was nothing to press. */
export type StepResult =
  | {
      summary: string;
      writes?: Writing;
      /** The other member of a decision that was sent without a message. An earlier draft of that message may be deleted. */
      withoutMessageTo?: string;
      signsOut?: true;
      /** Ends the member's sessions on all other phones, which notice it at their next request. */
      endsSessions?: true;
      /** The id of the customer as whom a member of staff logs in. */
      logsInAs?: string;
      /** The id of the plan that the member pays for, on a page of the website. */
      pays?: number;
    }
  | undefined;

/** A request as the app hands it to the network. */
export interface PhoneRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string;
  /** In ms. */
  timeout: number;
  /** Why the app got no reply. */
  noReplyReason?: 'no reply' | 'the app had ended';
}
/** Null if no reply arrives. */
export type PhoneReply = { status: number; data: string } | null;
