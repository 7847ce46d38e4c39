import { actions, actionsSettings } from '../../actions/actions';
import type { ActionOptions } from '../../actions/actionTypes';
import { Button } from '../../design/Button';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useProgress } from '../../hooks/useProgress';
import type { Provider } from '../../model/registrationMethods';
import { methodButtonProps } from './methodButtonProps';

export type ProviderButtonProps = {
  by: Provider;
  action: `${'authenticate' | 'createAccount'}With${Capitalize<Provider>}`;
  /** Passed to the action. */
  options?: ActionOptions;
  text: string;
  bold?: boolean;
};

/** Shows progress from the press until the provider and the server have replied. The other buttons stay enabled. */
export function ProviderButton({ by, action, options, text, bold }: ProviderButtonProps) {
  const dispatch = useAppDispatch();
  const { isRunning } = useProgress(actionsSettings.app[action]);
  return (
    <Button
      {...methodButtonProps[by]}
      text={text}
      bold={bold}
      disabled={isRunning}
      isLoading={isRunning}
      onPress={() => dispatch(actions.app[action]({ ...options, forceReload: true }))}
    />
  );
}
