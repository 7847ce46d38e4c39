import { createTapEvent } from '../model/analytics/createTapEvent';
import type { EventType } from '../model/analytics/events';
import { actions } from './actions';

export const showToast = (message: string) => actions.app.showToastMessage({ data: { message } });

/** A message that the member closes. */
export const showPopup = ({ title, message }: { title: string; message: string }) =>
  actions.app.showAcknowledgeMessage({ data: { title, message } });

/** An event for the product's analytics. */
export const track = (type: EventType, properties?: object) =>
  actions.app.trackAnalyticsEvent({ data: { type, properties } });

/** The event of a press that is worth counting. */
export const trackTap = (description: string, properties?: object) =>
  actions.app.trackAnalyticsEvent({ data: createTapEvent({ description, properties }) });
