import { Component, markAsPure } from './Component';

/** Base class for the large parts of a scene, such as its header. They always have test IDs. */
export class ViewComponent<Props = object, State = object> extends Component<Props, State> {
  protected override shouldRenderTestID() {
    return true;
  }

  protected override generateInternalTestID(
    componentName: string | undefined,
    testID: string | undefined,
    suffix: string,
    type: string,
  ) {
    const inherited = testID ? `${testID}:%s` : testID;
    return super.generateInternalTestID(`view.${componentName ?? ''}`, inherited, suffix, type);
  }
}

/** Like `ViewComponent`, but re-renders only when a prop or the state has changed. */
export class PureViewComponent<Props = object, State = object> extends ViewComponent<Props, State> {}
markAsPure(PureViewComponent);
