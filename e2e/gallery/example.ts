import type { Locator } from '@playwright/test';
import type { Phone } from '../phone';

/** Opens a section of the gallery. Returns a function that finds its examples by their captions. */
export async function openSection(phone: Phone, title: string) {
  await phone.open(`/?show=${title}`);
  return (caption: string) => phone.page.getByRole('group', { name: caption, exact: true });
}

export const frameOf = (element: Locator) =>
  element.evaluate((node) => {
    const { left, right, top, bottom, width, height } = node.getBoundingClientRect();
    return { left, right, top, bottom, width, height };
  });
