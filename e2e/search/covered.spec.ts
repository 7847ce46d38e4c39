import { expect, test } from '../phone';

test.use({ member: 'sitter@example.com', world: 'quiet' });

test('a list under another scene renders no further rows, and keeps its position', async ({
  phone,
  page,
  sandbox,
}) => {
  const { make } = sandbox.control;
  for (let nth = 0; nth < 40; nth += 1) {
    make.sit(make.listing(make.owner({ name: `Ada Moss${nth}` }), { title: `Home ${nth}` }), {
      from: 10,
      to: 17,
    });
  }
  const home = page.getByText('Home 20', { exact: true }).first();
  await phone.open();
  await phone.sees(/^\d+ sits worldwide/);
  await page.mouse.move(180, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 700);
    await expect(home).toBeAttached({ timeout: 200 });
  }).toPass({ intervals: [0] });
  await home.click({ trial: true });
  const before = await home.boundingBox();

  await home.click();
  await phone.sees('View date');
  await expect(home).toBeHidden();
  await phone.button('Back').click();
  await expect.poll(() => home.boundingBox()).toEqual(before);
  expect(await page.getByText(/^Home \d+$/).count()).toBeLessThan(15);
});
