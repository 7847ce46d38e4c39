import { render } from '@testing-library/react-native';
import { Image, StatusBar } from 'react-native';
import { actions } from '../actions/actions';
import type { Media } from '../model/records/common';
import { InStore } from '../testing/InStore';
import { showScene } from '../testing/showScene';
import { ImageGallery } from './ImageGallery';

// Keeps the fade-in from running.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, Media, RegExp]>([
  ['a stored photo', { publicId: 'media/1.jpg' }, /\/t_gallery,f_auto\/remote_media\/media\/1\.jpg$/],
  [
    'a photo with a full address',
    { publicId: 'https://photos.example/1.jpg' },
    /^https:\/\/photos\.example\/1\.jpg$/,
  ],
  [
    'a photo being sent',
    { publicId: '7', uploading: true, source: 'AAAA' },
    /^data:image\/jpeg;base64,AAAA$/,
  ],
])('%s is loaded from its own URL', async (_, photo, address) => {
  const getSize = jest
    .spyOn(Image, 'getSize')
    .mockImplementation((() => {}) as unknown as typeof Image.getSize);
  await render(
    <InStore openedBy="fade">
      <ImageGallery params={{ media: [photo] }} />
    </InStore>,
  );
  expect(getSize.mock.lastCall?.[0]).toMatch(address);
});

test('while another scene covers the photos, they don’t set the colour of the status bar', async () => {
  const restore = jest.spyOn(StatusBar, 'popStackEntry');
  const app = await showScene('ImageGallery', { media: [] });
  expect(restore).not.toHaveBeenCalled();
  await app.dispatch(actions.app.navigation.navigate({ scene: 'Notifications' }));
  expect(restore).toHaveBeenCalledTimes(1);
});
