import { Component, markAsPure } from './Component';

/** Base of the large parts that a scene composes, such as its header: they always carry test identifiers. */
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

/** As `ViewComponent`, but redrawn only when a property or the state changed. */
export class PureViewComponent<Props = object, State = object> extends ViewComponent<Props, State> {}
markAsPure(PureViewComponent);
