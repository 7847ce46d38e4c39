import type { ApiSuccess } from '../actions/actionTypes';
import type { Message } from '../model/records/messages';
import type { UploadProgress } from './app/clientState';

/** The answer to one uploaded piece of a photo; `progress` is 1 on the last. */
export type UploadedPiece = ApiSuccess<{ file_id: string; progress: number; file?: { file: string } }>;

interface Conversation {
  results: readonly Message[];
}
type Conversations = Readonly<Record<string, Conversation>>;

/** The trees that a finished upload reaches across. */
interface PhotoTrees {
  app: { app: { uploadProgress: Readonly<Record<string, UploadProgress>> } };
  api: { owner: { conversations: Conversations }; sitter: { conversations: Conversations } };
}

/** Where the stored file's address becomes the photo's public id. */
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
 * A photo message stands in its conversation while the photo is uploaded, under the file's id. The last piece's
 * answer turns it into the stored photo; the pieces before change no conversation.
 */
export function completePhotoMessage<State extends PhotoTrees>(state: State, { data }: UploadedPiece): State {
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
