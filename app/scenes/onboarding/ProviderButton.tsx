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
  /** What the action is told. */
  options?: ActionOptions;
  text: string;
  bold?: boolean;
};

/** Busy from the press until the provider and the marketplace have answered; the others stay free meanwhile. */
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
