import { type ComponentType, useEffect } from 'react';
import { useRoute } from '../../hooks/useRoute';
import { lazyScript, useLazyScript } from '../../platform/lazyScript';
import { texts } from '../../texts/texts';
import { Loader } from '../scenes/Loader';
import { SceneFailed } from './SceneBoundary';

export const memberScript = lazyScript(async () => (await import('./memberScenes')).memberScenes);

/** Renders a member's scene in a browser. Until their bundle has loaded, it shows the loader or the error. */
export function LazyScene(props: object) {
  const route = useRoute();
  const { content: scenes, hasFailed } = useLazyScript(memberScript);
  useEffect(() => void memberScript.load(), []);

  if (scenes) {
    const Scene = scenes[route.routeName as keyof typeof scenes]() as ComponentType;
    return <Scene {...props} />;
  }
  if (!hasFailed) return <Loader />;
  return <SceneFailed route={route} message={texts.error.sceneNotLoaded} onRetry={memberScript.load} />;
}
