/** For a load that the member hasn't requested, such as one after a push. It shows neither progress nor an error. */
export const WITHOUT_PROGRESS = { forceReload: true, shadowUpdate: true } as const;
