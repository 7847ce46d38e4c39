import { AppConfig } from '../../config/AppConfig';
import { Component, markAsPure, refuseDirectInstance } from './Component';
import { sendScreenViewedAnalyticsEvent } from './screenViewed';

/**
 * Base of the scenes: each reports itself as viewed when it is first shown, under its static `componentName`,
 * and always carries test identifiers.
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
/** Set from outside, so that scenes can declare their own name without an `override`. */
Object.assign(AbstractScene, { componentName: 'AbstractScene' });

/** As `AbstractScene`, but redrawn only when a property or the state changed. */
export abstract class PureAbstractScene<Props = object, State = object> extends AbstractScene<Props, State> {}
markAsPure(PureAbstractScene);
