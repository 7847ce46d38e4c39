/** The query of every page of the inbox and of the archive. */
export const CONVERSATIONS_PAGE_FILTERS = { limit: 12, group_by_membership: 1 } as const;
