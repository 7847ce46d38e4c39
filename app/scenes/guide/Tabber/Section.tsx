import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  Animated,
  type FlatList,
  type ScrollView,
  StyleSheet,
  type ViewabilityConfig,
  type ViewToken,
} from 'react-native';
import { Border } from '../../../design/Border';
import { Spacer } from '../../../design/Spacer';
import { AnimatedList } from '../../../design/scrolling/AnimatedList';
import { Size } from '../../../design/tokens';
import type { Header } from './createHeader';
import { isCloseToBottom, type Threshold } from './scrollRules';
import { useSectionScroll } from './useSectionScroll';

export type Tab<Id> = {
  id: Id;
  text: string;
  /** The section is a list of items, not a single piece of content. */
  listView?: boolean;
  threshold?: Threshold;
};

export type ListItem = { id: string };

/** The props that all sections of a pager have in common. */
export type SectionsProps<Id, Item> = {
  /** Renders the whole content of a section, or one row of a list. */
  renderSectionItem: (id: Id, position?: number, item?: Item) => ReactElement | null;
  renderSectionItemSeparator?: (id: Id) => ReactNode;
  renderEmptySection?: (id: Id) => ReactElement | null;
  /** The gap between the expanded header and the content. */
  pageHeaderPadding?: number;
  /** The gap below the sections. */
  bottomOffset?: number;
  /** Called on every scroll event beyond the tab's `threshold`. */
  onScrolledToBottom?: (id: Id) => void;
  onViewableItemsChanged?: (viewable: ViewToken<Item>[], changed: ViewToken<Item>[]) => void;
  viewabilityConfig?: ViewabilityConfig;
};

export type SectionHandle = { scrollToTop: () => void };

type SectionProps<Id, Item> = SectionsProps<Id, Item> & {
  tab: Tab<Id>;
  items?: readonly Item[];
  header: Header;
  ref: Ref<SectionHandle>;
};

const renderDefaultSeparator = () => (
  <Spacer horizontal={Size.Padding.Base}>
    <Border lightestGrey />
  </Spacer>
);

/** One page of the pager. It scrolls beneath the header. */
export function Section<Id extends string, Item extends ListItem>(props: SectionProps<Id, Item>) {
  const { tab, header, renderSectionItem, pageHeaderPadding = Size.Padding.Tiny / 2, bottomOffset } = props;
  const { id, threshold = {} } = tab;
  const scrollView = useRef<ScrollView>(null);
  const list = useRef<FlatList<Item>>(null);
  const lastRowInView = useRef(-1);

  useImperativeHandle(props.ref, () => ({
    scrollToTop() {
      scrollView.current?.scrollTo({ y: 0 });
      list.current?.scrollToOffset({ offset: 0 });
    },
  }));

  const scrolling = {
    ...useSectionScroll(header, {
      onScroll: (at) =>
        isCloseToBottom(threshold, at, lastRowInView.current) && props.onScrolledToBottom?.(id),
      onShortDrag: (offset) => list.current?.scrollToOffset({ offset }),
    }),
    contentContainerStyle: { paddingTop: header.max + pageHeaderPadding },
    contentInsetAdjustmentBehavior: 'never' as const,
    style: [styles.section, { marginBottom: bottomOffset }],
  };

  if (!tab.listView) {
    return (
      <Animated.ScrollView ref={scrollView} {...scrolling}>
        {renderSectionItem(id)}
      </Animated.ScrollView>
    );
  }
  return (
    <AnimatedList
      ref={list}
      {...scrolling}
      data={props.items}
      ItemSeparatorComponent={() => (props.renderSectionItemSeparator ?? renderDefaultSeparator)(id)}
      keyExtractor={(item, position) => `${id}-${item.id}-${position}`}
      ListEmptyComponent={props.renderEmptySection?.(id)}
      onViewableItemsChanged={({ viewableItems, changed }) => {
        lastRowInView.current = viewableItems.at(-1)?.index ?? -1;
        props.onViewableItemsChanged?.(viewableItems, changed);
      }}
      renderItem={({ item, index }) => renderSectionItem(id, index, item)}
      viewabilityConfig={props.viewabilityConfig}
    />
  );
}

const styles = StyleSheet.create({ section: { flex: 1 } });
