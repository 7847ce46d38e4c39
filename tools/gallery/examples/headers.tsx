import { useState } from 'react';
import { Animated, View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Spacer } from '../../../app/design/Spacer';
import { Size } from '../../../app/design/tokens';
import { loadStates } from '../../../app/testing/loadStates';
import type { LoadedProps } from '../../../app/widgets/Loaded';
import { NavigationHeader, type NavigationHeaderProps } from '../../../app/widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../app/widgets/ScrollViewWithHeaderView';
import { long } from './texts';
import type { Examples } from './types';

const routes = [
  { key: 'home', routeName: 'Dashboard' },
  { key: 'pushed', routeName: 'Listing' },
];
const navigator = { index: 0, routes: [{ routes }] };
const log = (...values: unknown[]) => console.log(...values);

function Header(props: Partial<NavigationHeaderProps> & { testID?: string }) {
  const [lastAction, setLastAction] = useState<string>();
  return (
    <View>
      <NavigationHeader
        grey
        navigator={navigator}
        navigateTo={({ scene }) => setLastAction(`Opens ${scene}`)}
        back={() => setLastAction('Goes back')}
        {...props}
      />
      {lastAction && (
        <Body xSmall grey center>
          {lastAction}
        </Body>
      )}
    </View>
  );
}

const opened = (transition: 'slideFromRight' | 'fade') => ({
  route: { key: 'pushed', params: { transition } },
});
const atHome = { navigator: { index: 0, routes: [{ routes: routes.slice(0, 1) }] } };

const rows = Array.from({ length: 20 }, (_, row) => `${row + 1}. ${long}`);

/** A header that collapses during the first 100 points of scrolling, while its title fades in. */
function Scene({ loadState }: Pick<LoadedProps, 'loadState'>) {
  const [scrollY] = useState(() => new Animated.Value(0));
  const max = Size.TopNavigation.TotalHeight + 100;
  const height = scrollY.interpolate({
    inputRange: [0, 100],
    outputRange: [max, Size.TopNavigation.TotalHeight],
    extrapolate: 'clamp',
  });
  return (
    <View style={{ height: 400 }}>
      <ScrollViewWithHeaderView
        scrollY={scrollY}
        headerMaxSize={max}
        footerSize={100}
        loadState={loadState}
        onMomentumScrollEnd={({ nativeEvent }) => log('rests at', nativeEvent.contentOffset.y)}
        testID="scene"
      >
        <Header
          {...opened('slideFromRight')}
          title="Cottage by the river"
          titleThreshold={[100, 140]}
          borderThreshold={[100, 140]}
          style={{ height }}
          testID="header"
        />
        {rows.map((text) => (
          <Spacer key={text} padding={16}>
            <Body darkGrey>{text}</Body>
          </Spacer>
        ))}
      </ScrollViewWithHeaderView>
    </View>
  );
}

export const headers: Examples = {
  'pushed scene': <Header {...opened('slideFromRight')} title="Your sits" />,
  'scene that fades in, long title': <Header {...opened('fade')} title={long} />,
  'first scene': <Header title="Your sits" />,
  'home without notifications': <Header {...atHome} />,
  'home with notifications': <Header {...atHome} notifications={[{}]} />,
  'right glyphs and text': (
    <Header
      {...opened('slideFromRight')}
      rightIcons={[
        { name: 'share', style: { color: '#82808E' }, action: log },
        { name: 'favourite-outline', style: { color: '#AD005D' }, action: log },
      ]}
      rightText="Save"
      rightButtonProps={{ noBackground: true, darkGreyText: true }}
      rightAction={log}
    />
  ),
  'right text': (
    <Header
      {...opened('fade')}
      title="Filters"
      rightText="Clear"
      rightButtonProps={{ noBackground: true, darkGreyText: true }}
      rightAction={log}
    />
  ),
  'no border': <Header {...opened('fade')} title="Filters" borderOpacity={0} />,
  'collapsing, in its scroll container': <Scene />,
  'loading scene': <Scene loadState={loadStates.loading} />,
};
