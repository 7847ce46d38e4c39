import { useEffect, useEffectEvent, useState } from 'react';
import { actions } from '../../../actions/actions';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useSend } from '../../../hooks/useSend';
import { MINUTE, SECOND } from '../../../model/dates';
import { wasPaymentMadeSince } from '../../../model/membership';
import { isPlansPage, type PageDetails } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';

/** In ms. The reloaded account may show a payment before the page has reported it. */
const CLOSE_DELAY = 5 * SECOND;

/** Only the membership, because loading the whole account would discard the plan that an expired member has just chosen. */
const membershipLoad = actions.api.account.loadMembership({ ...WITHOUT_PROGRESS, suppressError: true });

/**
 * The stored plan may be older than a payment on another device or before a restart, and the account shows payments with a
 * delay. So the membership is reloaded regularly during the first minute, and again when the phone has restarted the page,
 * because the old page may have taken a payment without reporting it.
 */
function useLatestPlan(showsPlans: boolean, restarts: number) {
  const dispatch = useAppDispatch();
  useLoad(showsPlans ? membershipLoad : null);
  useEffect(() => {
    if (!showsPlans) return;
    const reload = () => dispatch(membershipLoad);
    if (restarts > 0) reload();
    const timer = setInterval(reload, 10 * SECOND);
    const endTimer = setTimeout(() => clearInterval(timer), MINUTE);
    return () => {
      clearInterval(timer);
      clearTimeout(endTimer);
    };
  }, [showsPlans, restarts, dispatch]);
  return useAppSelector(selectors.getAccountCurrentMembershipPlan);
}

/**
 * Handles payments on a web page. To prevent a second payment, the page with the plans is disabled while a payment is being
 * processed. Once the account shows a payment that was made after the page was opened, on this device or elsewhere, the page is
 * disabled too, and then closes. `restarts` counts how often the phone has restarted the page.
 */
export function usePayment(page: PageDetails, close: () => void, restarts: number) {
  const showsPlans = isPlansPage(page);
  const plan = useLatestPlan(showsPlans, restarts);
  const [previousPlan] = useState(plan);
  const payment = actions.app.reloadAfterPaymentInWebView({ data: { previousPlan } });
  const { onPress: reloadAfterPayment, isLoading } = useSend(payment, {
    busyWhile: showsPlans ? payment : null,
  });

  const isPaid = showsPlans && wasPaymentMadeSince(previousPlan, plan);
  const isDone = isPaid && !isLoading;
  const closePage = useEffectEvent(close);
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(() => closePage(), CLOSE_DELAY);
    return () => clearTimeout(timer);
  }, [isDone]);

  return { hasPaid: isPaid || isLoading, reloadAfterPayment };
}
