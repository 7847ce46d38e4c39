/** Labels of the bottom tabs, by tab id. */
export const app = {
  tabsSitter: {
    dashboard: 'Your Sits',
    search: 'Find a Sit',
    searchListings: 'Find a Sit',
    inbox: 'Inbox',
    favourites: 'Favourites',
    me: 'Me',
  },
  tabsSitterExpired: {
    dashboard: 'Dashboard',
    search: 'Search',
    inbox: 'Inbox',
    favourites: 'Favourites',
    me: 'Me',
  },
  tabsOwnerCombined: {
    dashboard: 'Dashboard',
    search: 'Search',
    inbox: 'Inbox',
    favourites: 'Favourites',
    me: 'Me',
  },
};
