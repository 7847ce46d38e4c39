/*
 * Checks the gap between a header's description and the dates below it, and that the Space key
 * clears a date.
 */
import { expect, test } from '../phone';
import { frameOf, openSection } from './example';

test.use({ client: 'gallery' });

test('dates begin below a header that is as high as its texts, and can be selected by key', async ({
  phone,
}) => {
  const chooser = (await openSection(phone, 'Sits'))('TitleDescriptionHeader over dates with a footer');
  const description = chooser.getByText(/^First things first/);
  const march = chooser.getByRole('checkbox', { name: '05 Mar - 12 Mar 2027, 1 applicant' });
  const between = async () => Math.round((await frameOf(march)).top - (await frameOf(description)).bottom);
  // The padding of the header and that of the example's list.
  await expect.poll(between).toBe(32 + 8);
  // The press focuses the date first, so no click is needed before it.
  await march.press('Space');
  await expect(march).not.toBeChecked();
});
