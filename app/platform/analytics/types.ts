type Properties = Record<string, unknown>;

export type AnalyticsClient = {
  track(event: string, properties?: Properties): void;
  screen(name: string, properties?: Properties): void;
  identify(userId: string, traits?: Properties): void;
};

export type CreateAnalyticsClient = (options: { debug: boolean }) => AnalyticsClient;
