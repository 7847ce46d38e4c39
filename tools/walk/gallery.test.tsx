import { fireEvent, screen } from '@testing-library/react-native/pure';
import type { ReactNode } from 'react';
import { InStore } from '../../app/testing/InStore';
import { sections } from '../gallery/sections';
import { onThePhone, phone } from './phone/phone';

/** Further controls of an example are like the first ones: days, stars, rows. */
const MOST_PRESSES = 6;

const pressables = () => screen.container.queryAll(({ props }) => props.onResponderRelease && props.onClick);

/** Presses the controls of an example, because dialogs, sheets and most animations are rendered only after a press. */
async function tryOut(example: ReactNode) {
  await phone.render(example);
  const count = Math.min(pressables().length, MOST_PRESSES);
  for (let nth = 0; nth < count; nth += 1) {
    if (nth > 0) await phone.render(example);
    const before = pressables();
    await fireEvent.press(before[nth]);
    await phone.waitUntilIdle();

    const newControl = pressables().findLast((view) => !before.includes(view));
    if (!newControl) continue;
    await fireEvent.press(newControl);
    await phone.waitUntilIdle();
  }
}

onThePhone();

for (const [section, examples] of Object.entries(sections)) {
  for (const [caption, example] of Object.entries(examples)) {
    test(`gallery/${section}: ${caption}`, () => tryOut(<InStore>{example}</InStore>));
  }
}
