import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loader } from '../design/Loader';
import type { Answer } from '../selectors/app/progress';
import { LoadFailed, LoadRefused } from './LoadFailed';
import { EMPTY_STATE } from './NoData';

export type LoadedProps = {
  /** From `useLoad`. Without one, the content waits for nothing. */
  answer?: Answer;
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

export const isThere = ({ answer }: LoadedProps) => !answer || answer === 'there';

/**
 * Its content once that is there; until then a loader, "Try again", or the words for nothing, whichever is true.
 *
 *     <Loaded answer={answer} noData={<NoData text={texts.text.noFeedbackYet} />}>{cards}</Loaded>
 */
export function Loaded({ answer, noData, onRetry, small, style, children }: Props) {
  if (isThere({ answer })) return children;
  if (answer === 'loading') return <Loader small={small} style={style} />;
  if (answer === 'failed') return <LoadFailed small={small} onRetry={onRetry} style={style} />;
  if (answer === 'refused' || noData === undefined) return <LoadRefused small={small} style={style} />;
  return (
    <View style={[styles.empty, style]} testID={EMPTY_STATE}>
      {noData}
    </View>
  );
}

const styles = StyleSheet.create({ empty: { flexGrow: 1 } });
