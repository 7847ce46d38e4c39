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
 * Keeps presses from a scene while it comes in or is uncovered. It goes by the clock, since a transition that is
 * interrupted tells of no end; the first scene of a tab or a flow is there at once.
 */
function SceneShield({ hasTabs }: { hasTabs: boolean }) {
  const top = useAppSelector(topKeyOf);
  const root = useAppSelector(rootKeyOf);
  const [move, setMove] = useState({ top, root, isAtOnce: true, count: 0 });
  if (move.top !== top)
    setMove({ top, root, isAtOnce: top === root && root !== move.root, count: move.count + 1 });

  if (!move.count) return null;
  if (!move.isAtOnce) return <PressShield key={move.count} time={TRANSITION_TIME} />;
  return <PressShield key={move.count} style={[StyleSheet.absoluteFill, hasTabs && styles.aboveTabs]} />;
}

/** A little less than half a second, after which a press is a new wish. */
const SPOT_TIME = 480;
/** What a finger covers, to either side. */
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
  /** One tab may be pressed right after another. */
  aboveTabs: { bottom: Size.BottomNavigation.AbsoluteHeight },
  spot: { position: 'absolute', width: 2 * SPOT_RADIUS, height: 2 * SPOT_RADIUS },
});
