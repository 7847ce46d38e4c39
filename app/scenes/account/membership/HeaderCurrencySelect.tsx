import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { Form } from '../../../design/form/Form';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useQueuedSend } from '../../../hooks/useSend';
import { plansQuery } from '../../../model/plansQuery';
import type { MembershipPlan } from '../../../model/records/account';
import { availableCurrencies } from '../../../texts/currencies';
import { texts } from '../../../texts/texts';
import { InputSelect } from '../../../widgets/InputSelect';
import { useOptimisticValue } from '../useOptimisticValue';

const { updateIncompleteMembershipPlan } = actions.api.account;

const OPTIONS = [
  ...(AppConfig.isIOS ? [{ value: null, label: texts.text.selectCurrency }] : []),
  ...availableCurrencies.map(({ currencyCode, currencyName }) => ({
    value: currencyCode,
    label: currencyName,
  })),
];

/** The button "Currency" in the bar. It changes the currency of the member's chosen plan, and of all prices. */
export function HeaderCurrencySelect({ membership }: { membership: MembershipPlan }) {
  const dispatch = useAppDispatch();
  const [form] = useState(() => new Form<{ currency: string | null }>());
  // Includes a currency that is still being saved. Otherwise a change back to the stored currency would be ignored until
  // the reply arrives.
  const [current, choose] = useOptimisticValue(membership.currencyCode, updateIncompleteMembershipPlan());

  const send = useQueuedSend();
  function change() {
    const currencyCode = form.validate().data.currency;
    if (!currencyCode || currencyCode === current) return;
    choose(currencyCode);
    const pricesPromoCode = membership.promoCode?.code;
    send(updateIncompleteMembershipPlan({ data: { currencyCode }, pricesPromoCode }));
    const filters = plansQuery(currencyCode, pricesPromoCode);
    dispatch(actions.api.plans.load({ filters, forceReload: true }));
  }

  return (
    <View style={styles.area}>
      <View aria-hidden>
        <Body darkGrey>{texts.button.currency}</Body>
      </View>
      <View style={StyleSheet.absoluteFill}>
        <InputSelect
          noBottomPadding
          noIconIOS
          androidPrompt={texts.text.selectCurrency}
          form={form}
          id="currency"
          onStateChange={change}
          options={OPTIONS}
          style={styles.unseen}
          value={current}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { height: Size.TopNavigation.Height, justifyContent: 'center', marginRight: Size.Padding.Base },
  // The invisible field covers the word "Currency" to receive its presses. Screen readers would skip a fully transparent
  // field.
  unseen: { borderWidth: 0, opacity: 0.02 },
});
