import { fireEvent, render, screen } from '@testing-library/react-native';
import { actions } from '../actions/actions';
import { HelpAndInformationView } from './HelpAndInformationView';

const mockDispatch = jest.fn();
jest.mock('../hooks/useAppDispatch', () => ({ useAppDispatch: () => mockDispatch }));
jest.useFakeTimers();

test.each([
  ['Help & support', 'AccountSupport'],
  ['Vet Advice Line', 'AccountVetLine'],
] as const)('"%s" opens %s', async (name, scene) => {
  await render(<HelpAndInformationView />);
  await fireEvent.press(screen.getByRole('button', { name }));
  expect(mockDispatch).toHaveBeenLastCalledWith(actions.app.navigation.navigate({ scene }));
});
