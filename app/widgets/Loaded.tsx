import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loader } from '../design/Loader';
import type { LoadState } from '../selectors/app/progress';
import { ContentUnavailable, LoadFailed } from './LoadFailed';
import { EMPTY_STATE } from './NoData';

export type LoadedProps = {
  /** From `useLoad`. Without one, the content waits for nothing. */
  loadState?: LoadState;
  /** Drawn only when the server has said that there is nothing. */
  noData?: ReactNode;
  /** Without it, "Try again" repeats what the scene asked for with `useLoad`. */
  onRetry?: () => void;
};

type Props = LoadedProps & {
  /** For a part of a scene, such as a card. */
  small?: boolean;
  /** Of what stands in for the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const isContentReady = ({ loadState }: LoadedProps) => !loadState || loadState === 'ready';

/**
 * Its content once that is there; until then a loader, "Try again", or the words for nothing, whichever is true.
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
