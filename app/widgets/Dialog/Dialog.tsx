import { createContext, type ReactNode, useContext, useLayoutEffect } from 'react';
import { PressShield } from '../../design/PressShield';
import { ignoreSecondTap } from '../../design/secondTap';
import { useIsFocused } from '../../hooks/useIsFocused';
import { RouteContext } from '../../hooks/useRoute';
import { Layer } from './Layer';
import type { DialogProps } from './types';

/** What the shell shows over every scene, such as toasts: a dialog would hide it, so each draws it once more. */
export const OverlayContext = createContext<ReactNode>(null);

/**
 * What lies over all scenes until it is answered. It belongs to the scene that draws it: while another covers that one,
 * the dialog is hidden, and it is there again afterwards if its owner still shows it. Those of the shell have no scene.
 */
export function Dialog(props: DialogProps) {
  return useContext(RouteContext) ? <SceneDialog {...props} /> : <GuardedDialog {...props} />;
}

/** Apart, so that a toast doesn't draw the hidden dialogs of every open scene again. */
const Overlay = () => useContext(OverlayContext);

function SceneDialog({ visible, animatesItself, ...props }: DialogProps) {
  const isFocused = useIsFocused();
  // Nothing moves out what is covered.
  return (
    <GuardedDialog {...props} animatesItself={animatesItself && isFocused} visible={visible && isFocused} />
  );
}

function GuardedDialog({ children, ...props }: DialogProps) {
  const { visible } = props;
  // Whatever has closed it: the second tap of a pair would fall on what lay below.
  useLayoutEffect(() => (visible ? ignoreSecondTap : undefined), [visible]);
  return (
    <Layer {...props}>
      {children}
      <Overlay />
      <PressShield />
    </Layer>
  );
}
