/*
 * Checks headers that change with the scroll offset or with notifications, and a text that can be
 * unfolded. Each test opens a section of the gallery and finds its examples by caption. Theme
 * colours are converted to the rgb form in which browsers report computed styles.
 */
import { hexToRgb } from '../../app/design/theme/colors';
import { palette } from '../../artwork/drawing/palette';
import { expect, test } from '../phone';
import { openSection } from './example';

test.use({ client: 'gallery' });

test('a header collapses over the scrolling content, while its title and hairline fade in', async ({
  phone,
}) => {
  const scene = (await openSection(phone, 'Headers'))('collapsing, in its scroll container');
  const title = scene.getByRole('heading');
  const bar = scene.getByTestId('header');
  const hairline = bar.locator('> div').last();
  await expect(bar).toHaveCSS('height', '144px');
  await expect(title).toHaveCSS('opacity', '0');
  await expect(hairline).toHaveCSS('opacity', '0');

  // The wheel acts on what is under the pointer, so the pointer has to be over the scene's
  // content.
  await scene.getByText(/^1\. /).hover();
  await phone.page.mouse.wheel(0, 120);
  // After 120 the bar has already lost its full 100, from 144 to 44, while the title is only half
  // visible.
  await expect(title).toHaveCSS('opacity', '0.5');
  await expect(bar).toHaveCSS('height', '44px');
  await phone.page.mouse.wheel(0, 200);
  await expect(title).toHaveCSS('opacity', '1');
  // Even when fully faded in, the hairline stays partly transparent.
  await expect(hairline).toHaveCSS('opacity', '0.75');

  await scene.getByRole('button', { name: 'Back' }).click();
  await expect(scene).toContainText('Goes back');
});

test('the bell of the home scene is coloured by notifications, and opens them', async ({ phone }) => {
  const example = await openSection(phone, 'Headers');
  const bell = (caption: string) => example(caption).getByRole('button', { name: 'Notifications' });
  await expect(bell('home without notifications').locator('div')).toHaveCSS('color', hexToRgb(palette.grey));
  await expect(bell('home with notifications').locator('div')).toHaveCSS('color', hexToRgb(palette.magenta));
  await bell('home with notifications').click();
  await expect(example('home with notifications')).toContainText('Opens Notifications');
});

test('a press on a shortened text shows all of it, and another press shortens it again', async ({
  phone,
}) => {
  const example = (await openSection(phone, 'Ratings'))('BodyWithReadMore: long, short, cut at 40');
  const text = example.getByRole('button').first();
  await expect(text).toHaveText(/Three \.\.\.read more$/);
  // The press lands on the text itself, not on "read more", since the whole text is a button.
  await text.getByText(/^Three/).click();
  await expect(text).toHaveText(/Provence\. show less$/);
  await expect(text).toHaveAttribute('aria-expanded', 'true');
  await text.getByText('show less').click();
  await expect(text).toHaveText(/read more$/);
});
