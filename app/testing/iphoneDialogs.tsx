import { createContext, useContext, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { type ModalProps, View } from 'react-native';

type Controller = { moves?: boolean };

/** What lies over the scenes, the last on top. */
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

/** Refused in silence, and for good, while anything else is open or moves. */
function present(controller: Controller, parent: Controller | undefined, time: number, done?: () => void) {
  // It ends the app, or lies over it invisibly from then on.
  if (presented.includes(controller)) throw new Error('Asked for a dialog that has not gone yet');
  if (presented.at(-1) !== parent || presented.some(({ moves }) => moves)) return;
  controller.moves = true;
  setPresented([...presented, controller]);
  setTimeout(() => {
    controller.moves = false;
    done?.();
  }, time);
}

/** Refused for good, too, while it still comes. Of two that lie one over the other only the upper one goes. */
function dismiss(controller: Controller, time: number, done?: () => void) {
  const at = presented.indexOf(controller);
  const upper = presented[at + 1] ?? controller;
  if (at < 0 || upper.moves) return;
  upper.moves = true;
  setTimeout(() => {
    upper.moves = false;
    setPresented(presented.slice(0, presented.indexOf(upper)));
    done?.();
  }, time);
}

export const iphone = {
  /** How long a dialog takes to come or to go, in ms. */
  fadingTime: 400,
  /** Whether something keeps all fingers from the scenes. */
  isCovered: () => presented.length > 0,
  /** A sheet of the system, such as that of a sign-in. Gives what closes it. */
  showSheet() {
    const sheet = {};
    present(sheet, undefined, 0);
    return () => dismiss(sheet, 600);
  },
};

const Presenter = createContext<Controller | undefined>(undefined);

type Props = Omit<ModalProps, 'onShow' | 'onDismiss'> & { onShow?(): void; onDismiss?(): void };

/** The native half of React Native's `Modal`, as `RCTModalHostViewComponentView.mm` has it. */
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

// The rest of `Modal` is the real thing.
jest.unmock('react-native/Libraries/Modal/Modal');
jest.doMock('react-native/Libraries/Modal/RCTModalHostViewNativeComponent', () => ({
  __esModule: true,
  default: ModalHostView,
}));
