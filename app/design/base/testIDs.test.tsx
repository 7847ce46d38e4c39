import { render } from '@testing-library/react-native';
import { analytics } from '../../config/analytics';
import { AbstractScene, PureAbstractScene } from './AbstractScene';
import { Component, PureComponent } from './Component';
import { generateTestID } from './testIDs';
import { ViewComponent } from './ViewComponent';

const renderNothing = jest.fn(() => null);

class IntroScene extends AbstractScene {
  static componentName = 'Intro';
  override render = renderNothing;
}
class IntroView extends ViewComponent {
  static componentName = 'Intro';
}
class Button extends Component<{ value?: number }> {
  static componentName = 'Button';
  override render = renderNothing;
}
class PureButton extends PureComponent<{ value?: number }> {
  override render = renderNothing;
}
class Settings extends PureAbstractScene {
  static componentName = 'Settings';
  override render = renderNothing;
}
class Nameless extends AbstractScene {
  override render = renderNothing;
}

test('a test ID names the scene, the view, the widget and its part', () => {
  const scene = new IntroScene({}).testID();
  const view = new IntroView({ testID: scene });
  const button = new Button({ testID: view.testID('register') });
  expect([scene, view.testID(), view.testID('slide1', 'image')]).toEqual([
    'intro',
    'intro:view.intro',
    'intro:view.intro:image.slide1',
  ]);
  expect(button.testID('ButtonPressArea', 'TouchableOpacity')).toBe(
    'intro:view.intro:button.register:touchable-opacity.button-press-area',
  );
  expect(new IntroView({}).testID()).toBe('view.intro');
  expect(new Button({ testID: '' }).testID()).toBeUndefined();
});

const ids: [Parameters<typeof generateTestID>, string | undefined][] = [
  [['Button', 'save'], 'save'],
  [['Button', '#Save', 'Area', 'View'], '#Save'],
  [['Button', undefined, 'Part'], 'button:%s.part'],
  [[undefined, undefined, 'Part', 'View'], ':view.part'],
  [['ABTest'], 'a-b-test'],
  [[undefined, '#Save'], undefined],
];
test.each(ids)('the test ID for %j is %s', (args, expected) => {
  expect(generateTestID(...args)).toBe(expected);
});

test('a scene reports its name once, when it mounts', async () => {
  const viewed = jest.spyOn(analytics, 'screen');
  const { rerender } = await render(<Settings />);
  await rerender(<Settings />);
  await render(<Nameless />);
  expect(viewed.mock.calls).toEqual([
    ['Settings', {}],
    ['AbstractScene', {}],
  ]);
});

test.each([
  [Component, 'Component'],
  [PureComponent, 'PureComponent'],
  [AbstractScene, 'AbstractScene'],
  [PureAbstractScene, 'PureAbstractScene'],
])('%p can only be extended', (Class, name) => {
  const create = () => new (Class as unknown as new (props: object) => unknown)({});
  expect(create).toThrow(new TypeError(`Abstract Class '${name}' Cannot Be Instantiated Directly`));
});

test.each([
  [PureButton, 1],
  [Button, 2],
])('two renders with the same props render %p %i times', async (Widget, times) => {
  renderNothing.mockClear();
  const { rerender } = await render(<Widget value={1} />);
  await rerender(<Widget value={1} />);
  expect(renderNothing).toHaveBeenCalledTimes(times);
});
