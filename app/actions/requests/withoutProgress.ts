/** For a load that the member hasn't requested. It is sent in any case, and shows neither progress nor an error. */
export const WITHOUT_PROGRESS = { forceReload: true, shadowUpdate: true } as const;
