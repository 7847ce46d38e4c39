import { generateApiActions, unusedRows } from '../generateApiAction';

export const medias = generateApiActions({
  uploadChunk: [
    'MEDIA_UPLOAD',
    'CREATE',
    '/api/v2/media/upload/:mediaType:/',
    {
      affectedPath: 'uploads/:id:/',
      mayRepeatBecause: 'Two pieces of a file can be equal.',
      errorReplyShownBy: 'sendMessagePhoto',
      deliveryCheck: 'Nothing: a file counts once its last piece has come, and is then sent anew.',
    },
  ],
  uploadToken: ['MEDIA_UPLOAD_TOKEN', 'LOAD', '/api/v2/media/token/', { requiredField: 'token' }],

  ...unusedRows({
    load: ['MEDIAS', 'LOAD', 'medias/'],
    create: ['MEDIAS', 'CREATE', 'medias/'],
    update: ['MEDIAS', 'UPDATE', '/api/v2/media/:mediaType:/'],
    remove: ['MEDIAS', 'REMOVE', '/api/v2/media/:mediaType:/:mediaId:/'],
  }),
});
