import type { Conversation } from '../../model/conversations';
import type { Id } from '../../model/records/common';
import type { ConversationEntry } from '../../model/records/messages';

/** The thread with another member; `shadowUpdate` loads it without showing progress. */
export type ThreadToLoad = { contactId: Id; shadowUpdate?: boolean };

/** The ids that URLs contain for one of the owner's sits, and for everything that belongs to it. */
export type SitIds = { assignmentId: Id; listingId: Id };

/** `id` names an application or an invitation. */
export type ApplicationIds = SitIds & { id: Id };

/** A photo for a conversation, as the picker gave it. `fileId` comes from `generateLocalId`. */
export type PickedPhoto = Conversation & {
  fileId: string;
  filePath: string;
  fileName?: string;
  fileSize?: number;
  width?: number;
  height?: number;
};

/** `source` is the file's content as base64 text. */
export type PhotoUpload = PickedPhoto & { source: string };

/** Must have at least the id of the contact: `sitterId` if an owner sends the photo, `ownerId` if a sitter does. */
export type PhotoSource = { fileId: string; source: string; ownerId?: Id; sitterId?: Id };

export type LocalPhotoIds = { contactId: Id; fileId: string };

/** There is one draft of an invitation for each sitter profile and listing. */
export type InvitationDraftIds = { profileId: Id; listingId: Id };

export type InvitationToSend = InvitationDraftIds & { sitterId: Id; ownerId?: Id };
export type ApplicationToSend = { listingId: Id; ownerId: Id; profileId: Id };

/** An array with rows of the inbox or the archive. */
export type ConversationSelection = Readonly<
  Record<number, Pick<ConversationEntry, 'membershipType' | 'contactId'>>
>;

/** A message from a push notification. `sitterId` is always its sender, also if that is an owner. */
export type PushedMessage = { sitterId?: Id; type?: string; body?: unknown };
