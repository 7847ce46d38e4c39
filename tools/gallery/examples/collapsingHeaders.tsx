import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Spacer } from '../../../app/design/Spacer';
import { Palette } from '../../../app/design/tokens';
import { toISODate } from '../../../app/model/dates';
import { InStore } from '../../../app/testing/InStore';
import { loadStates } from '../../../app/testing/loadStates';
import { images } from '../../../app/texts/assets';
import { CollapsingTitleHeader, TITLE_HEADER_HEIGHT } from '../../../app/widgets/CollapsingTitleHeader';
import { FlatListWithHeaderView } from '../../../app/widgets/FlatListWithHeaderView';
import {
  ListingLabels,
  listingHeader,
  PictureHeaderView,
  petHeader,
} from '../../../app/widgets/PictureHeader';
import type { PictureHeaderProps } from '../../../app/widgets/PictureHeader/PictureHeaderView';
import { long } from './texts';
import type { Examples } from './types';

const lines = Array.from({ length: 12 }, (_, index) => `${index + 1}. ${long}`);
const today = toISODate(new Date());
const photo = (name: string) => ({ publicId: `media/${name}.jpg` });

const Line = ({ text }: { text: string }) => (
  <Spacer padding={16}>
    <Body darkGrey>{text}</Body>
  </Spacer>
);

const Screen = ({ children }: { children: ReactNode }) => (
  <InStore openedBy="fadeSlide">
    <View style={{ height: 420 }}>{children}</View>
  </InStore>
);

function Page({ opens, ...props }: Partial<PictureHeaderProps> & { opens?: boolean }) {
  const [opened, setOpened] = useState<number>();
  return (
    <Screen>
      <PictureHeaderView
        photos={[]}
        sizes={petHeader}
        onPhotoPress={opens ? setOpened : undefined}
        {...props}
      >
        {opened !== undefined && <Line text={`Opens photo ${opened}`} />}
        {lines.map((line) => (
          <Line key={line} text={line} />
        ))}
      </PictureHeaderView>
    </Screen>
  );
}

export const collapsingHeaders: Examples = {
  'a listing': (
    <Page
      opens
      avatar={photo('dog/3')}
      labels={<ListingLabels openAssignments={[{ startDate: today }]} publishedDate={today} />}
      photos={['room/1', 'beach/2', 'cat/4'].map(photo)}
      rightIcons={[{ name: 'favourite', style: { color: Palette.Accent.color() } }, { name: 'share' }]}
      sizes={listingHeader}
      title="Saint-Rémy-de-Provence, Bouches-du-Rhône"
    />
  ),
  'one’s own listing, without photos': <Page opens rightText="Edit" sizes={listingHeader} />,
  'a pet': (
    <Page statusBarHidden heading="Biscuit" photos={[photo('dog/3')]} placeholder={images.placeholderDog} />
  ),
  'a large title': (
    <Screen>
      <FlatListWithHeaderView
        headerMaxSize={TITLE_HEADER_HEIGHT}
        data={lines}
        renderItem={({ item }) => <Line text={item} />}
      >
        <CollapsingTitleHeader title="My previous sitters" />
      </FlatListWithHeaderView>
    </Screen>
  ),
  loading: <Page loadState={loadStates.loading} />,
};
