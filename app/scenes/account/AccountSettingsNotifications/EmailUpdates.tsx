import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useQueuedSend } from '../../../hooks/useSend';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { confirmationPopup } from '../../../widgets/ConfirmationPopup';
import { RadioGroup } from '../../../widgets/RadioGroup';
import { Block } from '../Block';
import { useOptimisticValue } from '../useOptimisticValue';
import { ToggleListItem } from './ToggleListItem';

const ALERT_TYPES = { smartAlerts: 'real', dailyAlerts: 'daily' } as const;

const { updateSettings } = actions.api.account;
const { alertsRadioGroup, emailUpdatesText, emailUpdatesTextInactive } =
  texts.scene.account.pushNotifications;

const ALERT_RADIO_GROUP_OPTIONS = (['dailyAlerts', 'smartAlerts'] as const).map((id) => ({
  id,
  text: alertsRadioGroup[id],
}));

const TurnOffSmartAlertsPopup = confirmationPopup('turnOffSmartAlertsPopup', 'plain');

/**
 * The consent to marketing e-mails. Members who still have smart alerts can also change to the daily summary, but not
 * back.
 */
export function EmailUpdates({ isActive }: { isActive: boolean }) {
  const settings = useAppSelector(selectors.getAccountSettings);
  const [hasAccepted, choose] = useOptimisticValue(settings.hasAcceptedMarketingComms, updateSettings());
  const [alerts, chooseAlerts] = useOptimisticValue(settings.alerts, updateSettings());
  const hasSmartAlerts = settings.alerts === ALERT_TYPES.smartAlerts;

  const send = useQueuedSend();

  function changeConsent(hasAcceptedMarketingComms: boolean) {
    choose(hasAcceptedMarketingComms);
    send(
      actions.app.account.updateMarketingAgreement({ data: { hasAcceptedMarketingComms }, showToast: true }),
    );
  }

  const choosingDailyAlerts = useConfirmation(() => {
    chooseAlerts(ALERT_TYPES.dailyAlerts);
    send(updateSettings({ data: { alerts: ALERT_TYPES.dailyAlerts } }));
  });

  return (
    <>
      <Block title={texts.title.manageMyEmailUpdates} />
      <ToggleListItem
        isSelected={Boolean(hasAccepted)}
        label={isActive ? emailUpdatesText : emailUpdatesTextInactive}
        noBorder={!hasSmartAlerts}
        onChange={changeConsent}
      />
      {settings.hasAcceptedMarketingComms && hasSmartAlerts && (
        <RadioGroup
          border
          greyText
          primaryColor
          bodyProps={{ small: true }}
          items={ALERT_RADIO_GROUP_OPTIONS}
          onStateChange={(id) => id !== 'smartAlerts' && choosingDailyAlerts.ask()}
          rowProps={{ middle: true, style: styles.option }}
          selected={alerts === ALERT_TYPES.dailyAlerts ? 'dailyAlerts' : 'smartAlerts'}
          selectedBorderColor="primaryBorderColor"
          style={styles.group}
          unSelectedBorderColor="greyBorder"
        />
      )}
      <TurnOffSmartAlertsPopup {...choosingDailyAlerts.popup} />
    </>
  );
}

const styles = StyleSheet.create({
  group: { paddingHorizontal: Size.Padding.Base },
  option: { paddingVertical: Size.Padding.Small },
});
