import { AppConfig } from '../../config/AppConfig';
import { Component, markAsPure, refuseDirectInstance } from './Component';
import { sendScreenViewedAnalyticsEvent } from './screenViewed';

/**
 * Base class for scenes that are classes: it reports a scene's `componentName` to analytics when the scene mounts, and
 * always gives it test IDs. Only a test extends it. Most of the app's own scenes are functions that call `useScene`.
 */
export abstract class AbstractScene<Props = object, State = object> extends Component<Props, State> {
  constructor(props: Props & { testID?: string }) {
    super(props);
    refuseDirectInstance(this, AbstractScene, 'AbstractScene');
    refuseDirectInstance(this, PureAbstractScene, 'PureAbstractScene');
  }

  override componentDidMount() {
    const { componentName } = this.constructor as unknown as { componentName: string };
    if (AppConfig.environment.debugOutput) {
      console.log(componentName);
    }
    sendScreenViewedAnalyticsEvent(componentName);
  }

  protected override shouldRenderTestID() {
    return true;
  }
}
/** Assigned here, so that subclasses can declare their own `componentName` without `override`. */
Object.assign(AbstractScene, { componentName: 'AbstractScene' });

/** Like `AbstractScene`, but re-renders only when a prop or the state has changed. */
export abstract class PureAbstractScene<Props = object, State = object> extends AbstractScene<Props, State> {}
markAsPure(PureAbstractScene);
