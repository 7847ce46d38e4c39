import { useEffect, useEffectEvent, useState } from 'react';
import { actions } from '../../../actions/actions';
import { QUIETLY } from '../../../actions/requests/quietly';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useDrawnLoads, useLoad } from '../../../hooks/useLoad';
import { useSend } from '../../../hooks/useSend';
import { MINUTE, SECOND } from '../../../model/dates';
import { isPaidSince } from '../../../model/membership';
import { offersPlans, type PageDetails } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';

/** In ms. The account may know of a payment before the page on which it is made has told of it. */
const TIME_TO_TELL = 5 * SECOND;

/** The whole account would take away the plan that somebody whose membership has run out has chosen. */
const question = actions.api.account.loadMembership({ ...QUIETLY, suppressError: true });

/**
 * The plan held may be that of before a payment on another device, or before a restart, of which the account tells some time
 * later: it is asked for during the first minute. So it is when the page begins anew, since the one before it may have taken
 * a payment that it could tell nobody of.
 */
function useLatestPlan(isOfPlans: boolean, restarts: number) {
  const dispatch = useAppDispatch();
  useLoad(isOfPlans ? question : null);
  // Whoever was away for more than 10 s may have paid elsewhere.
  useDrawnLoads((isWanted) => (isOfPlans && !isWanted ? [question] : []), 10);
  useEffect(() => {
    if (!isOfPlans) return;
    const ask = () => dispatch(question);
    if (restarts > 0) ask();
    const timer = setInterval(ask, 10 * SECOND);
    const end = setTimeout(() => clearInterval(timer), MINUTE);
    return () => {
      clearInterval(timer);
      clearTimeout(end);
    };
  }, [isOfPlans, restarts, dispatch]);
  return useAppSelector(selectors.getAccountCurrentMembershipPlan);
}

/**
 * Follows up what is paid on the page. The plans are out of reach, so that nobody pays twice, while any payment is followed
 * up, and once the account tells that somebody has paid since they were opened, be it elsewhere: then they also close.
 * `restarts` counts how often the phone has ended the page, which then begins anew.
 */
export function usePayment(page: PageDetails, close: () => void, restarts: number) {
  const isOfPlans = offersPlans(page);
  const plan = useLatestPlan(isOfPlans, restarts);
  const [previousPlan] = useState(plan);
  const payment = actions.app.reloadAfterPaymentInWebView({ data: { previousPlan } });
  const { onPress: followUp, isLoading } = useSend(payment, { alike: isOfPlans ? payment : null });

  const isPaid = isOfPlans && isPaidSince(previousPlan, plan);
  const isDone = isPaid && !isLoading;
  const leave = useEffectEvent(close);
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(() => leave(), TIME_TO_TELL);
    return () => clearTimeout(timer);
  }, [isDone]);

  return { hasPaid: isPaid || isLoading, followUp };
}
