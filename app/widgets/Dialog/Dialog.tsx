import { createContext, type ReactNode, useContext, useLayoutEffect } from 'react';
import { PressShield } from '../../design/PressShield';
import { ignoreSecondTap } from '../../design/secondTap';
import { useIsFocused } from '../../hooks/useIsFocused';
import { RouteContext } from '../../hooks/useRoute';
import { Layer } from './Layer';
import type { DialogProps } from './types';

/** Elements that the shell shows over every scene, such as toasts. A dialog covers them, and therefore renders them again. */
export const OverlayContext = createContext<ReactNode>(null);

/**
 * A modal that stays over all scenes until the member answers or closes it. It belongs to the scene that renders it:
 * while another scene covers that one, the dialog is hidden, and it appears again afterwards if `visible` is still set.
 * Dialogs of the shell belong to no scene.
 */
export function Dialog(props: DialogProps) {
  return useContext(RouteContext) ? <SceneDialog {...props} /> : <GuardedDialog {...props} />;
}

/** A component of its own, because each toast would otherwise re-render the hidden dialogs of all open scenes. */
const Overlay = () => useContext(OverlayContext);

function SceneDialog({ visible, animatesItself, ...props }: DialogProps) {
  const isFocused = useIsFocused();
  // When another scene covers this one, the content's own exit animation doesn't run. So the dialog has to fade out.
  return (
    <GuardedDialog {...props} animatesItself={animatesItself && isFocused} visible={visible && isFocused} />
  );
}

function GuardedDialog({ children, ...props }: DialogProps) {
  const { visible } = props;
  // The cleanup calls `ignoreSecondTap` whenever the dialog closes. Otherwise a second tap would hit the scene below.
  useLayoutEffect(() => (visible ? ignoreSecondTap : undefined), [visible]);
  return (
    <Layer {...props}>
      {children}
      <Overlay />
      <PressShield />
    </Layer>
  );
}
