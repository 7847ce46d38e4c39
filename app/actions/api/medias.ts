import { generateApiActions, unsent } from '../generateApiAction';

export const medias = generateApiActions({
  uploadChunk: [
    'MEDIA_UPLOAD',
    'CREATE',
    '/api/v2/media/upload/:mediaType:/',
    {
      changes: 'uploads/:id:/',
      mayRepeat: 'Two pieces of a file can be equal.',
      toldBy: 'sendMessagePhoto',
      shownBy: 'Nothing: a file counts once its last piece has come, and is then sent anew.',
    },
  ],
  uploadToken: ['MEDIA_UPLOAD_TOKEN', 'LOAD', '/api/v2/media/token/', { answerHolds: 'token' }],

  ...unsent({
    load: ['MEDIAS', 'LOAD', 'medias/'],
    create: ['MEDIAS', 'CREATE', 'medias/'],
    update: ['MEDIAS', 'UPDATE', '/api/v2/media/:mediaType:/'],
    remove: ['MEDIAS', 'REMOVE', '/api/v2/media/:mediaType:/:mediaId:/'],
  }),
});
