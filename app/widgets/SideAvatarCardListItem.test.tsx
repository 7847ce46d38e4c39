/*
 * Rerenders one mounted row with changing props and reads the body on screen to tell whether it
 * rendered again.
 */
import { render, screen } from '@testing-library/react-native';
import { SideAvatarCardListItem } from './SideAvatarCardListItem';

test('the row re-renders only if `id` changes or `shouldItemUpdate` returns true', async () => {
  const shouldItemUpdate = (current: { read?: boolean }, next: { read?: boolean }) =>
    current.read !== next.read;
  const row = (id: string, read: boolean | null, body: string) => (
    <SideAvatarCardListItem
      id={id}
      data={read === null ? undefined : { read }}
      body={body}
      shouldItemUpdate={shouldItemUpdate}
    />
  );
  const { rerender } = await render(row('1', false, 'one'));
  // `read` is false before and after and the id is still '1', so 'two' is held back.
  await rerender(row('1', false, 'two'));
  expect(screen.getByText('one')).toBeOnTheScreen();
  await rerender(row('1', true, 'three'));
  expect(screen.getByText('three')).toBeOnTheScreen();
  await rerender(row('2', true, 'four'));
  expect(screen.getByText('four')).toBeOnTheScreen();
  // Null leaves `data` out, so the comparison gets an empty record: true differs from undefined.
  await rerender(row('2', null, 'five'));
  expect(screen.getByText('five')).toBeOnTheScreen();
});
