import { View } from 'react-native';
import { AppConfig } from '../../../app/config/AppConfig';
import type { ParamsOf } from '../../../app/model/navigation/params';
import { InStore } from '../../../app/testing/InStore';
import { ImageGallery } from '../../../app/widgets/ImageGallery';
import type { Examples } from './types';

const photos = [
  'room/1',
  'beach/2-2000x1000',
  'mountain/3-300x1400',
  'none',
  'city/4-200x100',
  'dog/3',
  'cat/4',
];
const media = photos.map((name) => ({ publicId: `media/${name}.jpg`, description: `Photo ${name}` }));

const gallery = (params: Partial<ParamsOf<'ImageGallery'>>) => (
  <InStore openedBy="fade">
    <View style={AppConfig.window}>
      <ImageGallery params={{ media, ...params }} />
    </View>
  </InStore>
);

export const photoViewer: Examples = {
  'a listing’s photos, one of them broken': gallery({}),
  'opened past the end': gallery({ index: 9 }),
  'one photo': gallery({ media: media.slice(0, 1) }),
};
