import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PressShield } from '../../design/PressShield';
import { useIgnoredSpot } from '../../design/secondTap';
import { Size } from '../../design/tokens';
import { useAppSelector } from '../../hooks/useAppSelector';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { RootState } from '../../store/types';
import { TRANSITION_TIME } from './transitionTime';

const stackOf = ({ navigation }: RootState) => getActiveFlowRoot(navigation).flowScene.routes;
const topKeyOf = (state: RootState) => stackOf(state).at(-1)?.key;
const rootKeyOf = (state: RootState) => stackOf(state)[0].key;

/**
 * Blocks presses while a scene opens or is uncovered. Uses a fixed time, because an interrupted transition has no end event.
 * The first scene of a tab or a flow has no transition, so it is blocked only for a moment.
 */
function SceneShield({ hasTabs }: { hasTabs: boolean }) {
  const top = useAppSelector(topKeyOf);
  const root = useAppSelector(rootKeyOf);
  const [move, setMove] = useState({ top, root, hasNoTransition: true, count: 0 });
  if (move.top !== top)
    setMove({ top, root, hasNoTransition: top === root && root !== move.root, count: move.count + 1 });

  if (!move.count) return null;
  if (!move.hasNoTransition) return <PressShield key={move.count} time={TRANSITION_TIME} />;
  return <PressShield key={move.count} style={[StyleSheet.absoluteFill, hasTabs && styles.aboveTabs]} />;
}

/** In ms. A later press is no longer part of a double tap. */
const SPOT_TIME = 480;
/** In points. About half the width of a finger. */
const SPOT_RADIUS = 24;

function SecondTapShield() {
  const spot = useIgnoredSpot();
  if (!spot) return null;
  const place = { left: spot.x - SPOT_RADIUS, top: spot.y - SPOT_RADIUS };
  return <PressShield key={spot.at} time={SPOT_TIME} style={[styles.spot, place]} />;
}

export const PressShields = (props: { hasTabs: boolean }) => (
  <>
    <SceneShield {...props} />
    <SecondTapShield />
  </>
);

const styles = StyleSheet.create({
  /** Leaves the tabs free, because one tab may be pressed right after another. */
  aboveTabs: { bottom: Size.BottomNavigation.AbsoluteHeight },
  spot: { position: 'absolute', width: 2 * SPOT_RADIUS, height: 2 * SPOT_RADIUS },
});
