/*
 * Declares the action that uploads one local photo, given by its `uri` and `name`.
 */
import { generateAppActions, withData } from '../generateAppAction';

export type LocalFile = { uri: string; name: string };

export const medias = generateAppActions({
  upload: ['MEDIA', 'UPLOAD', withData<{ photo: LocalFile }>()],
});
