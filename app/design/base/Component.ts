import React from 'react';
import { generateTestID } from './testIDs';

export type TestIDProps = { testID?: string };

/** A class names itself in a static `componentName`; its test identifiers are built from that name. */
const nameOf = (instance: object) => (instance.constructor as { componentName?: string }).componentName;

/** Base of the widgets: a widget draws test identifiers only when its parent gives it one. */
export abstract class Component<Props = object, State = object> extends React.Component<
  Props & TestIDProps,
  State
> {
  constructor(props: Props & TestIDProps) {
    super(props);
    refuseDirectInstance(this, Component, 'Component');
    refuseDirectInstance(this, PureComponent, 'PureComponent');
  }

  protected shouldRenderTestID(
    _componentName: string | undefined,
    testID: string | undefined,
    _suffix: string,
    _type: string,
  ): boolean {
    return Boolean(testID);
  }

  protected generateInternalTestID(
    componentName: string | undefined,
    testID: string | undefined,
    suffix: string,
    type: string,
  ): string | undefined {
    return this.shouldRenderTestID(componentName, testID, suffix, type)
      ? generateTestID(componentName, testID, suffix, type)
      : undefined;
  }

  /**
   * The identifier of the element itself, or of the part `suffix` of kind `type`. With a suffix alone it is a
   * template to hand to a child widget.
   */
  testID(suffix = '', type = ''): string | undefined {
    return this.generateInternalTestID(nameOf(this), this.props.testID, suffix, type);
  }
}

/** As `Component`, but redrawn only when a property or the state changed. */
export abstract class PureComponent<Props = object, State = object> extends Component<Props, State> {}
markAsPure(PureComponent);

/** The mark that React sets on its own pure base; it lets plain and pure bases share one implementation. */
export function markAsPure(base: { prototype: object }) {
  Object.defineProperty(base.prototype, 'isPureReactComponent', { value: true });
}

export function refuseDirectInstance(instance: object, base: unknown, name: string) {
  if (instance.constructor === base) {
    throw new TypeError(`Abstract Class '${name}' Cannot Be Instantiated Directly`);
  }
}
