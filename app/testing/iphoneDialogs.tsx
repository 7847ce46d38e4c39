import { createContext, useContext, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { type ModalProps, View } from 'react-native';

type Controller = { isAnimating?: boolean };

/** The open dialogs and system sheets. The last one is on top. */
let presented: readonly Controller[] = [];
const watchers = new Set<() => void>();

function setPresented(controllers: readonly Controller[]) {
  presented = controllers;
  for (const notify of watchers) notify();
}

function watch(notify: () => void) {
  watchers.add(notify);
  return () => void watchers.delete(notify);
}

/** Opens a dialog. Like iOS, it silently ignores the call while another dialog is open or animating. */
function present(controller: Controller, parent: Controller | undefined, time: number, done?: () => void) {
  // On a phone this would crash the app, or cover it with an invisible view.
  if (presented.includes(controller)) throw new Error('The dialog was opened again before it had closed');
  if (presented.at(-1) !== parent || presented.some(({ isAnimating }) => isAnimating)) return;
  controller.isAnimating = true;
  setPresented([...presented, controller]);
  setTimeout(() => {
    controller.isAnimating = false;
    done?.();
  }, time);
}

/** Closes a dialog. Like iOS, it ignores the call while the dialog is still opening, and closes only the upper one of two. */
function dismiss(controller: Controller, time: number, done?: () => void) {
  const at = presented.indexOf(controller);
  const upper = presented[at + 1] ?? controller;
  if (at < 0 || upper.isAnimating) return;
  upper.isAnimating = true;
  setTimeout(() => {
    upper.isAnimating = false;
    setPresented(presented.slice(0, presented.indexOf(upper)));
    done?.();
  }, time);
}

export const iphone = {
  /** The time in ms that a dialog takes to open or close. */
  fadingTime: 400,
  /** Whether a dialog or sheet covers the scenes. */
  isCovered: () => presented.length > 0,
  /** Opens a system sheet, such as that of a sign-in. Returns the function that closes it. */
  showSheet() {
    const sheet = {};
    present(sheet, undefined, 0);
    return () => dismiss(sheet, 600);
  },
};

const Presenter = createContext<Controller | undefined>(undefined);

type Props = Omit<ModalProps, 'onShow' | 'onDismiss'> & { onShow?(): void; onDismiss?(): void };

/** Replaces the native part of React Native's `Modal`. Behaves like `RCTModalHostViewComponentView.mm`. */
function ModalHostView({ children, ...props }: Props) {
  const { visible = false, animationType } = props;
  const parent = useContext(Presenter);
  const [controller] = useState<Controller>({});
  const isOnScreen = useSyncExternalStore(watch, () => presented.includes(controller));
  const emitter = useRef<Props | null>(null);
  const isPresented = useRef(false);
  const time = animationType === 'none' ? 0 : iphone.fadingTime;

  useLayoutEffect(() => {
    emitter.current = props;
    if (visible === isPresented.current) return;
    isPresented.current = visible;
    if (visible) present(controller, parent, time, () => emitter.current?.onShow?.());
    else dismiss(controller, time, () => emitter.current?.onDismiss?.());
  });
  useLayoutEffect(
    () => () => {
      emitter.current = null;
      if (isPresented.current) dismiss(controller, iphone.fadingTime);
    },
    [controller],
  );
  return (
    <View {...props} aria-hidden={!isOnScreen}>
      <Presenter value={controller}>{children}</Presenter>
    </View>
  );
}

// The rest of `Modal` isn't mocked.
jest.unmock('react-native/Libraries/Modal/Modal');
jest.doMock('react-native/Libraries/Modal/RCTModalHostViewNativeComponent', () => ({
  __esModule: true,
  default: ModalHostView,
}));
