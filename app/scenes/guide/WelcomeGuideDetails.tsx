import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { useCollapse } from '../../hooks/useCollapse';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import type { GuideSection } from '../../model/navigation/params/guide';
import { texts } from '../../texts/texts';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';
import { Blocks } from './blocks/Blocks';
import { sectionBlocks } from './blocks/sectionBlocks';
import { ListingGallery } from './ListingGallery/ListingGallery';
import { type GuideSource, useGuide } from './useGuide';

const SCREEN_NAMES = { owner: 'OwnerWelcomeGuideDetails', sitter: 'SitterWelcomeGuideDetails' };

/** One section of the tab "Home" or "Neighbourhood". It shows what the guide's scene has loaded. */
function WelcomeGuideDetails({ source, type }: { source: GuideSource; type: GuideSection }) {
  const { side, listingId } = source;
  const testID = useScene(SCREEN_NAMES[side]);
  const { guide, places } = useGuide(source);
  const { scrollY, interpolateNative } = useCollapse(Size.TopNavigation.TotalHeight, 0);
  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView scrollY={scrollY} footerSize={Size.Padding.Big + Size.SafeArea.Bottom}>
        <NavigationHeaderView
          grey
          title={texts.scene.welcomeGuide.titles[type]}
          borderOpacity={interpolateNative(0, 1)}
        />
        {guide &&
          (type === 'photos' ? (
            <ListingGallery side={side} listingId={listingId} />
          ) : (
            <Blocks side={side} blocks={sectionBlocks(type, { side, guide, places })} />
          ))}
      </ScrollViewWithHeaderView>
    </Screen>
  );
}

export const OwnerWelcomeGuideDetails = ({ params }: SceneProps<'OwnerWelcomeGuideDetails'>) => (
  <WelcomeGuideDetails source={{ side: 'owner', ...params }} type={params.type} />
);

export const SitterWelcomeGuideDetails = ({ params }: SceneProps<'SitterWelcomeGuideDetails'>) => (
  <WelcomeGuideDetails source={{ side: 'sitter', ...params }} type={params.type} />
);
