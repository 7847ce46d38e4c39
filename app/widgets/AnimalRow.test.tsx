import { render, screen } from '@testing-library/react-native';
import { AnimalRow } from './AnimalRow';

test('the label for screen readers names every kind, even if it is unknown, unnamed or not counted', async () => {
  await render(
    <AnimalRow
      animals={[{ slug: 'dog', count: 2 }, { slug: 'alpaca', count: 1 }, { count: 1 }, { slug: 'cat' }]}
    />,
  );
  expect(screen.getByLabelText('Dogs: 2, alpaca: 1, Pets: 1, Cats')).toBeTruthy();
});
