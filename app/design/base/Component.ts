import React from 'react';
import { generateTestID } from './testIDs';

export type TestIDProps = { testID?: string };

/** Each class has a static `componentName`, from which its test IDs are built. */
const nameOf = (instance: object) => (instance.constructor as { componentName?: string }).componentName;

/** Base class of the widgets. A widget has test IDs only if its parent passes it a `testID`. */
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
   * The test ID of the element itself, or of its part `suffix` of kind `type`. With a `suffix` but no `type` it is a
   * template to pass to a child widget.
   */
  testID(suffix = '', type = ''): string | undefined {
    return this.generateInternalTestID(nameOf(this), this.props.testID, suffix, type);
  }
}

/** Like `Component`, but re-renders only when a prop or the state has changed. */
export abstract class PureComponent<Props = object, State = object> extends Component<Props, State> {}
markAsPure(PureComponent);

/** Sets the flag by which React recognises a `PureComponent`, so that plain and pure classes share one implementation. */
export function markAsPure(base: { prototype: object }) {
  Object.defineProperty(base.prototype, 'isPureReactComponent', { value: true });
}

export function refuseDirectInstance(instance: object, base: unknown, name: string) {
  if (instance.constructor === base) {
    throw new TypeError(`Abstract Class '${name}' Cannot Be Instantiated Directly`);
  }
}
