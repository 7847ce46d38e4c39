import { render } from '@testing-library/react-native';
import { analytics } from '../../config/analytics';
import { AbstractScene, PureAbstractScene } from './AbstractScene';
import { Component, PureComponent } from './Component';
import { generateTestID } from './testIDs';
import { ViewComponent } from './ViewComponent';

const draw = jest.fn(() => null);

class IntroScene extends AbstractScene {
  static componentName = 'Intro';
  override render = draw;
}
class IntroView extends ViewComponent {
  static componentName = 'Intro';
}
class Button extends Component<{ value?: number }> {
  static componentName = 'Button';
  override render = draw;
}
class PureButton extends PureComponent<{ value?: number }> {
  override render = draw;
}
class Settings extends PureAbstractScene {
  static componentName = 'Settings';
  override render = draw;
}
class Nameless extends AbstractScene {
  override render = draw;
}

test('ids name the scene, the view and the widget down to the part', () => {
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
test.each(ids)('%j gives %s', (args, expected) => {
  expect(generateTestID(...args)).toBe(expected);
});

test('a scene reports its name once when it is shown', async () => {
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
])('%p is a base only', (Class, name) => {
  const create = () => new (Class as unknown as new (props: object) => unknown)({});
  expect(create).toThrow(new TypeError(`Abstract Class '${name}' Cannot Be Instantiated Directly`));
});

test.each([
  [PureButton, 1],
  [Button, 2],
])('a redraw without changes draws %p %i times in all', async (Widget, times) => {
  draw.mockClear();
  const { rerender } = await render(<Widget value={1} />);
  await rerender(<Widget value={1} />);
  expect(draw).toHaveBeenCalledTimes(times);
});
