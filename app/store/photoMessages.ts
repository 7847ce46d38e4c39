import type { ApiSuccess } from '../actions/actionTypes';
import type { Message } from '../model/records/messages';
import type { UploadProgress } from './app/clientState';

/** The reply to one uploaded chunk of a photo. `progress` is 1 for the last chunk. */
export type UploadedChunk = ApiSuccess<{ file_id: string; progress: number; file?: { file: string } }>;

interface Conversation {
  results: readonly Message[];
}
type Conversations = Readonly<Record<string, Conversation>>;

/** The parts of the state that a finished upload reads and changes. */
interface PhotoTrees {
  app: { app: { uploadProgress: Readonly<Record<string, UploadProgress>> } };
  api: { owner: { conversations: Conversations }; sitter: { conversations: Conversations } };
}

/** The photo's public id is the part of the stored file's URL from "media/" on. */
const publicIdOf = (address: string) => address.slice(Math.max(0, address.indexOf('media/')));

const noMessages: Conversation & { count: number; total: number } = { count: 0, results: [], total: 0 };

function completePhoto(conversation: Conversation, fileId: string, publicId: string): Conversation {
  const position = conversation.results.findIndex(
    ({ type, photo }) => type === 'message-photo' && photo?.publicId === fileId,
  );
  if (position < 0) return conversation;
  const { photo, ...message } = conversation.results[position];
  const { source: _sent, ...stored } = photo ?? {};
  const completed = { ...message, photo: { ...stored, publicId, uploading: false } };
  return {
    ...conversation,
    results: conversation.results.map((existing, index) => (index === position ? completed : existing)),
  };
}

/**
 * While a photo is uploaded, its conversation contains a local message with the file's id. The reply to the last chunk turns it
 * into a message with the stored photo. Replies to earlier chunks change nothing.
 */
export function completePhotoMessage<State extends PhotoTrees>(state: State, { data }: UploadedChunk): State {
  const upload = data?.progress === 1 && state.app.app.uploadProgress[data.file_id];
  if (!upload) return state;
  const [side, contactId] =
    upload.contactType === 'owner'
      ? (['sitter', upload.ownerId] as const)
      : (['owner', upload.sitterId] as const);
  const { conversations } = state.api[side];
  const existing = conversations[contactId ?? ''];
  const conversation = completePhoto(existing ?? noMessages, data.file_id, publicIdOf(data.file?.file ?? ''));
  if (conversation === existing) return state;
  const changed = { ...conversations, [contactId ?? '']: conversation };
  return { ...state, api: { ...state.api, [side]: { ...state.api[side], conversations: changed } } };
}
