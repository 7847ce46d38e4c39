import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import type { ScrollEvent } from '../../../app/design/scrolling/scrollCallbacks';
import { Palette, Size } from '../../../app/design/tokens';
import { useCollapse } from '../../../app/hooks/useCollapse';
import { loadStates } from '../../../app/testing/loadStates';
import { AvatarPhoto } from '../../../app/widgets/AvatarPhoto';
import { FastImage } from '../../../app/widgets/FastImage';
import { FlatListWithHeaderView, styles } from '../../../app/widgets/FlatListWithHeaderView';
import type { FlatListWithHeaderProps } from '../../../app/widgets/FlatListWithHeaderView/FlatListWithHeaderView';
import { NavigationHeaderView } from '../../../app/widgets/NavigationHeader';
import { NoData } from '../../../app/widgets/NoData';
import { long } from './texts';
import type { Examples } from './types';

const rows = Array.from({ length: 1000 }, (_, index) => index + 1);

function List(props: Partial<FlatListWithHeaderProps<number>>) {
  const max = Size.TopNavigation.TotalHeight + 80;
  const { scrollY, height } = useCollapse(max, Size.TopNavigation.TotalHeight);
  return (
    <View style={{ height: 500 }}>
      <FlatListWithHeaderView
        data={rows}
        footerSize={48}
        headerMaxSize={max}
        keyExtractor={(row) => String(row)}
        renderItem={({ item }) => (
          <Spacer padding={16} testID="row">
            <Body darkGrey>{`${item}. ${item % 3 ? 'A row' : long}`}</Body>
          </Spacer>
        )}
        scrollY={scrollY}
        testID="list"
        {...props}
      >
        <NavigationHeaderView
          grey
          borderThreshold={[0, 80]}
          style={{ height: props.reversed ? max : height }}
          title="Past sits"
        />
      </FlatListWithHeaderView>
    </View>
  );
}

const PAGE = 20;

/** Each next page takes a second to load. */
function usePages() {
  const [count, setCount] = useState(PAGE);
  const [isLoading, setLoading] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const arrival = setTimeout(() => {
      setCount((before) => before + PAGE);
      setLoading(false);
    }, 1000);
    return () => clearTimeout(arrival);
  }, [isLoading]);
  return {
    data: rows.slice(0, count),
    nextPage: isLoading ? ('loading' as const) : undefined,
    scrolledToBottomThreshold: { index: count - 4 },
    onScrolledToBottom: () => setLoading(true),
  };
}

const PagedList = () => <List {...usePages()} />;

/** Shows the distance of a drag, as the pull to refresh of a conversation does. */
function Conversation() {
  const [drag, setDrag] = useState(0);
  const pages = usePages();
  return (
    <>
      <Body darkGrey>{`dragged by ${Math.round(drag)}`}</Body>
      <List
        animated
        animatedStyle={{ backgroundColor: Palette.Utility.Grey.color(100) }}
        bottomLoaderStyle={styles.reversed}
        onGestureEnded={() => setDrag(0)}
        onGestureEvent={({ nativeEvent }) => setDrag(nativeEvent.translationY)}
        renderItem={({ item }) => (
          <Spacer padding={16} style={styles.reversed}>
            <Body darkGrey>{`Message ${item}`}</Body>
          </Spacer>
        )}
        reversed
        {...pages}
      />
    </>
  );
}

const HIDDEN_ROW = 72;

/** Like the inbox: the list header is hidden above the top edge, and snaps in or out when a drag ends on it. */
function Sections() {
  const list = useRef<FlatListWithHeaderView<number>>(null);
  useEffect(() => list.current?.scrollToOffset({ offset: HIDDEN_ROW, animated: false }), []);
  const snap = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset;
    if (y < HIDDEN_ROW) list.current?.scrollToOffset({ offset: y <= HIDDEN_ROW / 2 ? 0 : HIDDEN_ROW });
  };
  const line = (text: string) => (
    <View style={{ height: HIDDEN_ROW, justifyContent: 'center', paddingHorizontal: 16 }}>
      <Body darkGrey bold={!text.startsWith('Sit')}>
        {text}
      </Body>
    </View>
  );
  return (
    <View style={{ height: 500 }}>
      <FlatListWithHeaderView
        ref={list}
        contentMinHeight={500 + HIDDEN_ROW}
        headerMaxSize={0}
        ListHeaderComponent={line('Archived messages')}
        onScrollEndDrag={snap}
        renderItem={({ item }) => line(`Sit ${item}`)}
        sections={[
          { key: 'live', header: line('Nothing with dates'), data: [] },
          { key: 'others', header: line('More homes'), data: [1, 2] },
        ]}
        testID="list"
      />
    </View>
  );
}

/** Has a photo, an avatar and 17 texts, like a search result. */
const HeavyCard = ({ item }: { item: number }) => (
  <Spacer padding={16} testID="row">
    <FastImage source={{ publicId: `media/room/${item % 5}.jpg` }} style={{ width: 300, height: 160 }} />
    <Row middle>
      <AvatarPhoto small photo={{ publicId: `media/dog/${item % 5}.jpg` }} />
      <Body darkGrey>{`${item}. A home`}</Body>
    </Row>
    {[1, 2, 3, 4].map((line) => (
      <Row key={line}>
        {[1, 2, 3, 4].map((fact) => (
          <Spacer key={fact} padding={4}>
            <Body grey small>{`Fact ${item * line + fact}`}</Body>
          </Spacer>
        ))}
      </Row>
    ))}
  </Spacer>
);

export const lists: Examples = {
  '1,000 rows under a collapsing header': <List />,
  'page by page': <PagedList />,
  'next page loading': <List data={rows.slice(0, 2)} nextPage="loading" />,
  'mirrored, as a conversation': <Conversation />,
  'sections under a hidden list header': <Sections />,
  loading: <List loadState={loadStates.loading} />,
  'load failed': <List loadState={loadStates.failed} />,
  'next page failed': <List data={rows.slice(0, 2)} nextPage="failed" />,
  'no longer available': <List loadState={loadStates.unavailable} />,
  'no results': (
    <List loadState={loadStates.empty} noData={<NoData text="No search results this time, sorry!" />} />
  ),
};

/** Has its own section, so that no loader of another example slows it down. */
export const longList: Examples = {
  '1,000 heavy cards': <List renderItem={({ item }) => <HeavyCard item={item} />} />,
};
