import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loader } from '../design/Loader';
import type { LoadState } from '../selectors/app/progress';
import { ContentUnavailable, LoadFailed } from './LoadFailed';
import { EMPTY_STATE } from './NoData';

export type LoadedProps = {
  /** From `useLoad`. Without it, the content is shown at once. */
  loadState?: LoadState;
  /** Shown only after the server has replied that there is nothing. */
  noData?: ReactNode;
  /** Called by "Try again". By default it repeats the loads that the scene has requested with `useLoad`. */
  onRetry?: () => void;
};

type Props = LoadedProps & {
  /** For a part of a scene, such as a card. */
  small?: boolean;
  /** Style of the element that replaces the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const isContentReady = ({ loadState }: LoadedProps) => !loadState || loadState === 'ready';

/**
 * Shows its content once that has loaded, and until then a loader or "Try again". If the server has replied that there is
 * no content, it shows `noData`.
 *
 *     <Loaded loadState={loadState} noData={<NoData text={texts.text.noFeedbackYet} />}>{cards}</Loaded>
 */
export function Loaded({ loadState, noData, onRetry, small, style, children }: Props) {
  if (isContentReady({ loadState })) return children;
  if (loadState === 'loading') return <Loader small={small} style={style} />;
  if (loadState === 'failed') return <LoadFailed small={small} onRetry={onRetry} style={style} />;
  if (loadState === 'unavailable' || noData === undefined)
    return <ContentUnavailable small={small} style={style} />;
  return (
    <View style={[styles.empty, style]} testID={EMPTY_STATE}>
      {noData}
    </View>
  );
}

const styles = StyleSheet.create({ empty: { flexGrow: 1 } });
