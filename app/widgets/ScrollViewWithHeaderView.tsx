import { createRef, PureComponent, type ReactNode } from 'react';
import { Animated, type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FloatingHeader } from '../design/scrolling/FloatingHeader';
import type { ScrollCallbacks } from '../design/scrolling/scrollCallbacks';
import { followScroll } from '../design/scrolling/scrolling';
import { Palette, Size } from '../design/tokens';
import { isContentReady, Loaded, type LoadedProps } from './Loaded';

/** Until the content is ready, a loader, an error or `noData` replaces it. The header stays. */
export type ScrollViewWithHeaderProps = ScrollCallbacks &
  LoadedProps & {
    /** First the scene's header, which stays at the top, then the content. */
    children?: ReactNode;
    /** An `Animated.Value(0)` of the scene, which the container keeps at its scroll offset. */
    scrollY?: Animated.Value;
    /** Height of the expanded header; the content starts below it. */
    headerMaxSize?: number;
    /** Has no effect: a collapsing header knows its minimum height itself. */
    headerMinSize?: number;
    /** Free space after the content, so that nothing pinned to the bottom covers it. */
    footerSize?: number;
    onContentSizeChange?: (width: number, height: number) => void;
    /** Has no effect: horizontal drags always reach the content. */
    panResponderEnabled?: boolean;
    /** `center` centres the content horizontally, `middle` vertically. `flex` lets it fill the height. */
    center?: boolean;
    middle?: boolean;
    flex?: boolean;
    contentContainerStyle?: StyleProp<ViewStyle>;
    style?: StyleProp<ViewStyle>;
    testID?: string;
  };

/** The scrolling container of scenes that have a header. */
export class ScrollViewWithHeaderView extends PureComponent<ScrollViewWithHeaderProps> {
  private readonly scrollView = createRef<ScrollView>();
  private readonly scrollY = this.props.scrollY ?? new Animated.Value(0);
  private readonly scroll = followScroll(this.scrollY, () => this.props);

  override componentDidUpdate(previous: ScrollViewWithHeaderProps) {
    if (!isContentReady(this.props) && isContentReady(previous)) this.scroll.reset();
  }

  override componentWillUnmount() {
    this.scroll.stop();
  }

  scrollToOffset({ offset, animated = true }: { offset: number; animated?: boolean }) {
    this.scrollView.current?.scrollTo({ y: offset, animated });
  }

  override render() {
    const { props } = this;
    const { headerMaxSize = Size.TopNavigation.TotalHeight, footerSize = 0 } = props;
    const [header, ...content] = ([] as ReactNode[]).concat(props.children);
    return (
      <View style={[styles.container, props.style]} testID={props.testID}>
        <FloatingHeader header={header} scrollY={this.scrollY} />
        <Loaded
          loadState={props.loadState}
          noData={props.noData}
          onRetry={props.onRetry}
          style={{ marginTop: headerMaxSize }}
        >
          <Animated.ScrollView
            ref={this.scrollView}
            contentContainerStyle={[
              { paddingTop: headerMaxSize, paddingBottom: footerSize },
              props.center && styles.center,
              props.middle && styles.middle,
              props.flex && styles.fill,
              props.contentContainerStyle,
            ]}
            contentInsetAdjustmentBehavior="never"
            keyboardShouldPersistTaps="handled"
            onContentSizeChange={props.onContentSizeChange}
            {...this.scroll.props}
            scrollIndicatorInsets={{ top: headerMaxSize, bottom: footerSize }}
            style={styles.scrollView}
          >
            {content}
          </Animated.ScrollView>
        </Loaded>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Palette.Utility.White.color() },
  scrollView: { flex: 1 },
  center: { alignItems: 'center' },
  middle: { flexGrow: 1, justifyContent: 'center' },
  fill: { flexGrow: 1 },
});
