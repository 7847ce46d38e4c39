import { useEffect, useEffectEvent, useState } from 'react';
import { actions } from '../../../actions/actions';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad, useMountedLoads } from '../../../hooks/useLoad';
import { useSend } from '../../../hooks/useSend';
import { MINUTE, SECOND } from '../../../model/dates';
import { isPaidSince } from '../../../model/membership';
import { isPlansPage, type PageDetails } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';

/** In ms. The account may know of a payment before the page on which it is made has told of it. */
const CLOSE_DELAY = 5 * SECOND;

/** The whole account would take away the plan that somebody whose membership has run out has chosen. */
const membershipLoad = actions.api.account.loadMembership({ ...WITHOUT_PROGRESS, suppressError: true });

/**
 * The plan held may be that of before a payment on another device, or before a restart, of which the account tells some time
 * later: it is asked for during the first minute. So it is when the page begins anew, since the one before it may have taken
 * a payment that it could tell nobody of.
 */
function useLatestPlan(showsPlans: boolean, restarts: number) {
  const dispatch = useAppDispatch();
  useLoad(showsPlans ? membershipLoad : null);
  // Whoever was away for more than 10 s may have paid elsewhere.
  useMountedLoads((isWanted) => (showsPlans && !isWanted ? [membershipLoad] : []), 10);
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
 * Follows up what is paid on the page. The plans are out of reach, so that nobody pays twice, while any payment is followed
 * up, and once the account tells that somebody has paid since they were opened, be it elsewhere: then they also close.
 * `restarts` counts how often the phone has ended the page, which then begins anew.
 */
export function usePayment(page: PageDetails, close: () => void, restarts: number) {
  const showsPlans = isPlansPage(page);
  const plan = useLatestPlan(showsPlans, restarts);
  const [previousPlan] = useState(plan);
  const payment = actions.app.reloadAfterPaymentInWebView({ data: { previousPlan } });
  const { onPress: reloadAfterPayment, isLoading } = useSend(payment, {
    busyWhile: showsPlans ? payment : null,
  });

  const isPaid = showsPlans && isPaidSince(previousPlan, plan);
  const isDone = isPaid && !isLoading;
  const closePage = useEffectEvent(close);
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(() => closePage(), CLOSE_DELAY);
    return () => clearTimeout(timer);
  }, [isDone]);

  return { hasPaid: isPaid || isLoading, reloadAfterPayment };
}
