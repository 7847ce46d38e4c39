/*
 * Shows a member's scene once the script that holds it has loaded. Until then the loader stands
 * there, or after a failure a message whose retry loads the script again.
 */
import { type ComponentType, useEffect } from 'react';
import { useRoute } from '../../hooks/useRoute';
import { laterScript, useLaterScript } from '../../platform/laterScript';
import { texts } from '../../texts/texts';
import { Loader } from '../scenes/Loader';
import { SceneFailed } from './SceneBoundary';

export const memberScript = laterScript(async () => (await import('./memberScenes')).memberScenes);

/** A member's scene in a browser, and what stands in its place until their script has come. */
export function LaterScene(props: object) {
  const route = useRoute();
  const { content: scenes, hasFailed } = useLaterScript(memberScript);
  useEffect(() => void memberScript.load(), []);

  // Comes before the check for failure, so content that has arrived is shown in any case.
  if (scenes) {
    const Scene = scenes[route.routeName as keyof typeof scenes]() as ComponentType;
    return <Scene {...props} />;
  }
  if (!hasFailed) return <Loader />;
  return <SceneFailed route={route} message={texts.error.sceneNotLoaded} onRetry={memberScript.load} />;
}
