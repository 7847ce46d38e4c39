import { actions } from '../../actions/actions';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { useCollapse } from '../../hooks/useCollapse';
import { useLoad } from '../../hooks/useLoad';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import type { GuideSection } from '../../model/navigation/params/guide';
import { texts } from '../../texts/texts';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';
import { Blocks } from './blocks/Blocks';
import { sectionBlocks } from './blocks/sectionBlocks';
import { ListingGallery } from './ListingGallery/ListingGallery';
import { NEIGHBOURHOOD_SECTIONS } from './tables';
import { type GuideSource, getCategoryLoad, listingPayload, useGuide } from './useGuide';

const { owner, sitter } = actions.api;

const SCREEN_NAMES = { owner: 'OwnerWelcomeGuideDetails', sitter: 'SitterWelcomeGuideDetails' };

/** Shows a section of the tab "Home" or "Neighbourhood". */
function WelcomeGuideDetails({ source, type }: { source: GuideSource; type: GuideSection }) {
  const { side, listingId } = source;
  const testID = useScene(SCREEN_NAMES[side]);
  const { guide, places } = useGuide(source);
  const loadState = useLoad(
    source.side === 'owner'
      ? owner.loadWelcomeGuide(listingPayload(listingId))
      : sitter.loadAssignmentWelcomeGuide({ data: { id: source.assignmentId } }),
    guide,
  );
  useLoad(NEIGHBOURHOOD_SECTIONS.includes(type) ? getCategoryLoad('neighbourhood', source) : null);
  const { scrollY, interpolateNative } = useCollapse(Size.TopNavigation.TotalHeight, 0);
  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView
        loadState={loadState}
        scrollY={scrollY}
        footerSize={Size.Padding.Big + Size.SafeArea.Bottom}
      >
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
