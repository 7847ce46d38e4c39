import type { StyleProp, ViewStyle } from 'react-native';

export type WebPageProps = {
  /** The URL of the first page. Later changes are ignored. */
  address: string;
  /** Sent only with the first request. */
  headers: Record<string, string>;
  userAgent: string;
  /** JavaScript that runs in the page before its content loads. */
  scriptBeforeContent?: string;
  /** `origin` is that of the page or iframe that posted the text. */
  onMessage: (message: { text: string; origin: string }) => void;
  /** Called when a page has loaded or failed. */
  onLoadEnd: () => void;
  /** `status` is that of an error page. It is missing if no reply came. */
  onLoadError: (status?: number) => void;
  /**
   * Called in place of `onLoadError` if the next page fails to load, for example after "Save", and the first page stays on
   * screen with everything that was typed. That happens only on iPhones. Without this function, an error covers the first page.
   * Leave it out for pages with payments, because a form that stays could be sent twice.
   */
  onNextPageError?: () => void;
  /**
   * The phone has ended the page's process to free memory, mostly while the app was in the background. The page stays white
   * until a new `WebPage` is mounted.
   */
  onProcessEnd: () => void;
  /**
   * Whether links may open any app. A payment needs that, because it may continue in the app of any bank. Other pages open
   * only what this app has declared, such as calls, e-mails and maps.
   */
  opensAnyApp: boolean;
  /**
   * Whether members edit a profile or listing on the page. A link for a new tab then opens in the browser, so that the form
   * stays. On an iPhone, other pages load such a link themselves, because a payment may continue there.
   */
  isEditor: boolean;
  /**
   * Whether the member sees the page and can use it. When that ends, the page's text field loses the focus. Otherwise it
   * would still receive what is typed.
   */
  isFocused: boolean;
  style?: StyleProp<ViewStyle>;
};
