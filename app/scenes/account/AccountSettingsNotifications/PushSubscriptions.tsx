import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useQueuedSend } from '../../../hooks/useSend';
import { selectors } from '../../../selectors/selectors';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { Block } from '../Block';
import { useOptimisticValue } from '../useOptimisticValue';
import { ToggleListItem } from './ToggleListItem';

const NOTIFICATIONS = ['applicationUpdates', 'messages', 'recommendations'] as const;
const PARTIAL_NOTIFICATIONS = ['notificationsAndNews'] as const;

const { updatePushNotificationSubscriptions: update } = actions.api.account;
const { alertsRadioGroup: _, ...wording } = texts.scene.account.pushNotifications;

/** A switch for each kind of push notification that the server offers this member, in the server's order. */
export function PushSubscriptions({ isPartialMember }: { isPartialMember: boolean }) {
  const stored = useAppSelector(selectors.getAccountPushNotificationSubscriptions);
  const [subscriptions, choose] = useOptimisticValue(stored, update());
  const offered = isPartialMember ? PARTIAL_NOTIFICATIONS : NOTIFICATIONS;
  const keys = Object.keys(stored).flatMap((key) => offered.filter((known) => known === key));

  const send = useQueuedSend();
  function toggle(key: string, isOn: boolean) {
    const change = { [key]: isOn };
    choose({ ...subscriptions, ...change });
    send(update({ data: change }));
  }

  return (
    <>
      <Block title={texts.title.manageMyPushNotifications}>
        <Body grey>
          {isPartialMember ? texts.text.notificationsPartialText : texts.text.notificationsText}
        </Body>
      </Block>
      {keys.map((key) => (
        <ToggleListItem
          key={key}
          isSelected={Boolean(subscriptions[key])}
          label={textFor(wording, `${key}Text`)}
          noBorder={key === keys.at(-1)}
          onChange={(isOn) => toggle(key, isOn)}
          title={wording[key]}
        />
      ))}
    </>
  );
}
