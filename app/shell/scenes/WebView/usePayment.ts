import { useEffect, useEffectEvent, useState } from 'react';
import { actions } from '../../../actions/actions';
import { QUIETLY } from '../../../actions/requests/quietly';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useSend } from '../../../hooks/useSend';
import { SECOND } from '../../../model/dates';
import { isPaidSince } from '../../../model/membership';
import { offersPlans, type PageDetails } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';

/** In ms. The account may know of a payment before the page on which it is made has told of it. */
const TIME_TO_TELL = 5 * SECOND;

/**
 * Follows up what is paid on the page. The plans are out of reach, so that nobody pays twice, while any payment is followed
 * up, and once the account tells that somebody has paid since they were opened, be it elsewhere: then they also close.
 */
export function usePayment(page: PageDetails, close: () => void) {
  const dispatch = useAppDispatch();
  const isOfPlans = offersPlans(page);
  // The plan held may be that of before a payment on another device.
  const question = isOfPlans ? actions.api.account.loadMembership({ ...QUIETLY, suppressError: true }) : null;
  useLoad(question);
  const plan = useAppSelector(selectors.getAccountCurrentMembershipPlan);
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

  /** For a page that begins anew: the one before it may have taken a payment that it could tell nobody of. */
  const askAgain = () => question && dispatch(question);
  return { hasPaid: isPaid || isLoading, followUp, askAgain };
}
