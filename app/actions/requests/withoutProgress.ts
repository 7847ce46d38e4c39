/** For a load that nobody has asked for, such as one after a push: neither its progress nor its failure shows. */
export const WITHOUT_PROGRESS = { forceReload: true, shadowUpdate: true } as const;
