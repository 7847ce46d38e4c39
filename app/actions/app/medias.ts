import { generateAppActions } from '../generateAppAction';

export const medias = generateAppActions({
  upload: ['MEDIA', 'UPLOAD'],
});
