/*
 * Checks what the gallery's pictures look like in a real browser: a photo during and after its
 * upload, the glyphs of the icon font, and the animations. Each test opens a section and takes an
 * example from it by title. The proof comes from computed styles and frames, from pixels on a
 * canvas, and from the markup of the SVGs over time.
 */
import { glyphs } from '../../app/design/icon/glyphs';
import { expect, test } from '../phone';
import { frameOf, openSection } from './example';

test.use({ client: 'gallery' });

test('a photo that is being sent is dimmed under the loader, and becomes clear in the same place', async ({
  phone,
}) => {
  const example = (await openSection(phone, 'Pictures'))('A photo being sent');
  const photo = example.getByTestId('sent:animated-image.image');
  const loader = example.getByRole('progressbar');
  await expect(loader).toBeVisible();

  await phone.press('Read the file');
  await expect(photo.locator('img')).toHaveAttribute('src', /^data:image\/jpeg/);
  await expect(photo).toHaveCSS('opacity', '0.2');
  // Kept for the end of the test: the change from local data to the uploaded file must not move or
  // resize the photo.
  const frame = await frameOf(photo);
  expect(frame).toMatchObject({ width: 220, height: 135 });

  await phone.press('Finish the upload');
  await expect(photo.locator('img')).toHaveAttribute('src', /t_golden_ratio,f_auto.*beach\/2\.jpg$/);
  await expect(photo).toHaveCSS('opacity', '1');
  await expect(loader).toHaveCount(0);
  expect(await frameOf(photo)).toEqual(frame);
});

test('the icon font has every glyph, readable at 16 points', async ({ phone }) => {
  await (await openSection(phone, 'Icons'))('Sizes').waitFor();
  const missing = await phone.page.evaluate(async (table) => {
    // A canvas doesn't wait for a font. Without this line the glyphs could be drawn in the
    // fallback font, and would count as missing.
    await document.fonts.load('16px kindlewick');
    const pen = new OffscreenCanvas(24, 24).getContext('2d') as OffscreenCanvasRenderingContext2D;
    const draw = (text: string, family: string) => {
      pen.reset();
      pen.font = `16px ${family}`;
      pen.fillText(text, 2, 18);
      return pen.getImageData(0, 0, 24, 24).data.join();
    };
    // For a glyph that a font lacks, the browser uses the next font in the list.
    return Object.entries(table)
      .filter(([, code]) => {
        const glyph = String.fromCodePoint(code);
        // A glyph is missing if it looks like a space, or just as serif alone would draw it.
        return [draw(' ', 'serif'), draw(glyph, 'serif')].includes(draw(glyph, 'kindlewick, serif'));
      })
      .map(([name]) => name);
  }, glyphs);
  expect(missing).toEqual([]);
});

test('all fifteen animations move', async ({ phone }) => {
  const players = (await openSection(phone, 'Motion'))('Animations').locator('svg');
  await expect(players).toHaveCount(15);
  const frames = () => players.evaluateAll((all) => all.map((player) => player.innerHTML));
  const first = await frames();
  // Holds the positions of players that haven't changed yet. The animations needn't move at the
  // same moment, and a failure lists those that stood still.
  const still = new Set(first.keys());
  await expect
    .poll(async () => {
      for (const [position, frame] of (await frames()).entries()) {
        if (frame !== first[position]) still.delete(position);
      }
      return [...still];
    })
    .toEqual([]);
});
