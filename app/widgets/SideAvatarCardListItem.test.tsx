import { render, screen } from '@testing-library/react-native';
import { SideAvatarCardListItem } from './SideAvatarCardListItem';

test('the row is drawn anew only for another record or when its owner says so', async () => {
  const shouldItemUpdate = (held: { read?: boolean }, next: { read?: boolean }) => held.read !== next.read;
  const row = (id: string, read: boolean | null, body: string) => (
    <SideAvatarCardListItem
      id={id}
      data={read === null ? undefined : { read }}
      body={body}
      shouldItemUpdate={shouldItemUpdate}
    />
  );
  const { rerender } = await render(row('1', false, 'one'));
  await rerender(row('1', false, 'two'));
  expect(screen.getByText('one')).toBeOnTheScreen();
  await rerender(row('1', true, 'three'));
  expect(screen.getByText('three')).toBeOnTheScreen();
  await rerender(row('2', true, 'four'));
  expect(screen.getByText('four')).toBeOnTheScreen();
  await rerender(row('2', null, 'five'));
  expect(screen.getByText('five')).toBeOnTheScreen();
});
