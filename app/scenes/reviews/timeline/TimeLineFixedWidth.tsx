/*
 * Lays out a timeline as a carousel with one page for each item: a band with the header, then the
 * card. The caller decides through `headerOf` and `CardItem` what a page shows, so sits and
 * references can share one list. The request tag lies outside the carousel and does not move with
 * the pages. It fades out when a swipe starts, and returns for the page on which the swipe ends.
 */
import { type ComponentType, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '../../../design/animation/animatable';
import { Border } from '../../../design/Border';
import { useTestID } from '../../../design/base/useTestID';
import { Screen } from '../../../design/Screen';
import { Palette, Size } from '../../../design/tokens';
import { Carousel } from '../../../widgets/Carousel';
import { isContentReady, Loaded, type LoadedProps } from '../../../widgets/Loaded';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import type { Header } from './headers';
import { RequestTag } from './RequestTag';
import { TimelineHeader } from './TimelineHeader';

type TimelineProps<Item> = LoadedProps & {
  title: string;
  items: readonly Item[];
  headerOf: (item: Item) => Header | null;
  CardItem: ComponentType<{ item: Item }>;
  /** Whether the item's page shows the `RequestTag`. */
  isRequested?: (item: Item) => boolean;
  testID?: string;
};

/** A scene with one page for each sit or reference, to swipe through. */
export function TimeLineFixedWidth<Item>(props: TimelineProps<Item>) {
  const { title, items, headerOf, CardItem, isRequested } = props;
  const testID = useTestID('TimeLineFixedWidth', props.testID);
  // The page at rest. It does not follow the finger during a swipe.
  const [page, setPage] = useState(0);
  // Kept in state so that one value lasts over all renders; a new one would cut off a running
  // fade. It starts at 1, as the first page is at rest.
  const [tagOpacity] = useState(() => new Animated.Value(1));
  const fadeTag = (toValue: number) => Animated.spring(tagOpacity, { toValue, useNativeDriver }).start();

  // The page is set before the fade, so the tag that returns belongs to the new page. If that page
  // has no request, the tag is not rendered at all.
  function showTagOf(restingPage: number) {
    setPage(restingPage);
    fadeTag(1);
  }

  function renderPage({ item, index }: { item: Item; index: number }) {
    // With null the band stays empty, but the card below still shows.
    const header = headerOf(item);
    return (
      <ScrollView style={styles.page}>
        <View style={styles.band}>
          {header && <TimelineHeader {...header} isFirst={index === 0} isLast={index === items.length - 1} />}
        </View>
        <Border lightestGrey />
        <View style={styles.body}>
          <CardItem item={item} />
        </View>
      </ScrollView>
    );
  }

  // The swipe handlers exist only if the scene has a rule for the tag. The tag also waits for the
  // content, and checks the page against the length: if the list shrinks from 5 items to 3 while
  // page 4 is open, `items[4]` is never passed to `isRequested`.
  return (
    <Screen testID={testID()}>
      <NavigationHeaderView grey title={title} borderOpacity={0} testID={testID()} />
      <Loaded loadState={props.loadState} noData={props.noData}>
        <Carousel
          fill
          data={items}
          label={title}
          renderItem={renderPage}
          onSwipeStart={isRequested && (() => fadeTag(0))}
          onSwipeEnd={isRequested && showTagOf}
        />
      </Loaded>
      {isContentReady(props) && page < items.length && isRequested?.(items[page]) && (
        <RequestTag opacity={tagOpacity} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  band: { backgroundColor: Palette.Utility.Grey.color(100) },
  body: {
    gap: Size.Padding.Big,
    paddingTop: Size.Padding.Big,
    paddingBottom: Size.Padding.Big + Size.SafeArea.Bottom,
  },
});
