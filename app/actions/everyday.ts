import { createTapEvent } from '../model/analytics/createTapEvent';
import type { EventType } from '../model/analytics/events';
import type { SceneParams } from '../model/navigation/params';
import type { Application, Assignment } from '../model/records/assignments';
import type { Side } from '../model/records/common';
import type { PageDetails } from '../model/webPages';
import { actions } from './actions';

export const showToast = (message: string) => actions.app.showToastMessage({ data: { message } });

/** A message that the member closes. */
export const showPopup = ({ title, message }: { title: string; message: string }) =>
  actions.app.showAcknowledgeMessage({ data: { title, message } });

/** An event for the product's analytics. */
export const track = (type: EventType, properties?: object) =>
  actions.app.trackAnalyticsEvent({ data: { type, properties } });

/** An analytics event for a press. */
export const trackTap = (description: string, properties?: object) =>
  actions.app.trackAnalyticsEvent({ data: createTapEvent({ description, properties }) });

/** Empties the search box of a tab. For searches without a place, and for an area of the map, because it has no name. */
export const clearSearchedPlace = (searchType: 'listings' | 'sitters') =>
  actions.app.search.updateLastPlaceSearched({
    data: { searchType, search: '', item: 'worldwide', distance: '' },
  });

type WebPageOptions = Omit<SceneParams['WebView'], 'pageDetails'> & {
  /** `modalNavigate` slides the page in from the side, `modal` from below. */
  by?: 'modalNavigate' | 'modal';
};

/**
 * Opens a page of the website inside the app: `openWebPage(webPages.DASHBOARD, { title })`. Records that the member may have
 * edited there are reloaded afterwards.
 */
export const openWebPage = (
  pageDetails: PageDetails,
  { by = 'modalNavigate', ...params }: WebPageOptions = {},
) => actions.app.navigation[by]({ scene: 'WebView', params: { pageDetails, ...params } });

/** The conversation between the two members of a sit or an application. */
export function openConversation(contactType: Side, about: Partial<Assignment | Application>) {
  const { ownerId, sitterId, profileId, listingId } = about;
  return actions.app.navigation.modalNavigate({
    scene: 'Conversation',
    params: {
      contactType,
      ownerId: ownerId ?? '',
      sitterId: sitterId ?? '',
      profileId: profileId ?? '',
      listingId: listingId ?? '',
    },
  });
}
