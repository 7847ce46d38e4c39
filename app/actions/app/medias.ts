import { carrying, generateAppActions } from '../generateAppAction';

export type LocalFile = { uri: string; name: string };

export const medias = generateAppActions({
  upload: ['MEDIA', 'UPLOAD', carrying<{ photo: LocalFile }>()],
});
