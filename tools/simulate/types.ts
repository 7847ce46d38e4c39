import type { Marketplace } from '../../sandbox/marketplace/marketplace';

/** Somebody of the small world in which a run plays. An owner has a home, a sitter a profile. */
export interface Person {
  id: string;
  name: string;
  email: string;
  password: string;
  side: 'owner' | 'sitter';
  listingId?: string;
  profileId?: string;
  /** Deals with nobody: has registered in this run, or works for the marketplace. */
  hasNoContacts?: true;
  isStaff?: true;
}

/** What a member's pages show, in words that can be compared: the lines of each list, by its name. */
export type VisibleState = Record<string, string[]>;

/** What a member writes somewhere: the words stand for the wish that they belong to, or are the content of a photo. */
export interface Writing {
  words: string;
  kind: 'text' | 'photo' | 'application' | 'invitation' | 'decision' | 'opinion' | 'reply';
  by: string;
  /** A member, or the sit that a reply is about. */
  to: string;
  /** Its writer has signed out since, or another has taken over the phone: what was unsent then has gone with them. */
  mayBeGone?: true;
  /** A photo doesn't come back into a box: its member is told, and may choose it again. */
  isReportedUnsent?: true;
}

/** Whether the marketplace has what a change was to bring about. */
export type EffectCheck = (marketplace: Marketplace) => unknown;

/** What a phone has said in one ms. */
export interface Moment {
  at: number;
  toasts: string[];
  /** How many changes have succeeded. */
  successes: number;
  /** A change has ended of which nobody could learn whether it has arrived. */
  isInDoubt?: true;
}

/** What a member means by a press, and what they are told of it. */
export interface Outcome {
  change: string;
  hasEffect: EffectCheck;
  /** Whether it was so already when it was asked for, whether it has been so since, and whether it was when they were told. */
  hadEffectBefore?: boolean;
  hasEverHadEffect?: boolean;
  hasEffectNow?: boolean;
  /** Absent until the change has ended; of a task only its toast tells how. */
  ending?: { moment: Moment; hasSucceeded?: boolean };
}

/** A step that was taken, in words for the trail; absent where there was nothing to press. */
export type StepResult =
  | {
      summary: string;
      writes?: Writing;
      /** With whom the member has decided something without a word: those of a draft go. */
      withoutMessageTo?: string;
      signsOut?: true;
      /** On all other phones, which learn it when they next ask. */
      endsSessions?: true;
      /** The id of the member as whom a member of staff goes on. */
      logsInAs?: string;
      /** The id of the plan that the member pays for, on a page of the site. */
      pays?: number;
    }
  | undefined;

/** What the phone hands to the line, and what comes back: null when nothing does. */
export interface PhoneRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string;
  /** In ms. */
  timeout: number;
  /** Why the app has heard nothing of it. */
  noReplyReason?: 'no answer' | 'the app had ended';
}
export type PhoneReply = { status: number; data: string } | null;
