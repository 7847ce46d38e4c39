import { generateApiActions, unusedRows } from '../generateApiAction';

export const medias = generateApiActions({
  uploadChunk: [
    'MEDIA_UPLOAD',
    'CREATE',
    '/api/v2/media/upload/:mediaType:/',
    {
      affectedPath: 'uploads/:id:/',
      mayRepeatBecause: 'Two chunks of a file can be equal.',
      errorReplyShownBy: 'sendMessagePhoto',
      deliveryCheck:
        'None: the server has no record of a file before its last chunk. The whole file is sent again.',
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
