import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Size } from '../../design/tokens';
import { useAppSelector } from '../../hooks/useAppSelector';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { RootState } from '../../store/types';
import { TRANSITION_TIME } from './transitions';

/** For the first scene of a tab or a flow, which is there at once: what phones allow between two taps of a pair. */
const DOUBLE_TAP_TIME = 300;

const stackOf = ({ navigation }: RootState) => getActiveFlowRoot(navigation).flowScene.routes;
const topKeyOf = (state: RootState) => stackOf(state).at(-1)?.key;
const rootKeyOf = (state: RootState) => stackOf(state)[0].key;

/**
 * Takes every press while a scene comes in or is uncovered, so that the second half of a double press doesn't hit what
 * that scene has at the same spot. It goes by the clock, since a transition that is interrupted tells of no end. It is
 * a mere layer: the focus, the keys and screen readers reach the scene from the start.
 */
export function PressShield({ hasTabs }: { hasTabs: boolean }) {
  const top = useAppSelector(topKeyOf);
  const root = useAppSelector(rootKeyOf);
  const [move, setMove] = useState({ top, root, isAtOnce: true, isOver: true });
  if (move.top !== top) setMove({ top, root, isAtOnce: top === root && root !== move.root, isOver: false });

  useEffect(() => {
    if (move.isOver) return;
    const end = () => setMove((latest) => (latest === move ? { ...move, isOver: true } : latest));
    const timer = setTimeout(end, move.isAtOnce ? DOUBLE_TAP_TIME : TRANSITION_TIME);
    return () => clearTimeout(timer);
  }, [move]);

  if (move.isOver) return null;
  const style = [styles.shield, move.isAtOnce && hasTabs && styles.aboveTabs];
  return <View collapsable={false} style={style} testID="PressShield" />;
}

const styles = StyleSheet.create({
  shield: StyleSheet.absoluteFill,
  /** One tab may be pressed right after another. */
  aboveTabs: { bottom: Size.BottomNavigation.AbsoluteHeight },
});
