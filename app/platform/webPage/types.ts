import type { StyleProp, ViewStyle } from 'react-native';

export type WebPageProps = {
  /** Where it begins; a later change is ignored. */
  address: string;
  /** Sent with the first load only. */
  headers: Record<string, string>;
  userAgent: string;
  /** Runs in the page before its content. */
  scriptBeforeContent?: string;
  /** `origin` is that of the page or inner frame that posted the text. */
  onMessage: (message: { text: string; origin: string }) => void;
  /** The page has loaded or failed to. */
  onLoadEnd: () => void;
  /** No answer has come, or an error page with this status. */
  onLoadError: (status?: number) => void;
  /** A phone short of memory has ended the page, mostly while the app was away. It stays white: only another page helps. */
  onProcessEnd: () => void;
  /** A payment may lead to the app of any bank. Other pages open what this app opens too: a call, a letter, a map. */
  opensAnyApp: boolean;
  /** The member can reach it. Once they no longer do, it gives the keyboard back: it would go on hearing the keys. */
  isFocused: boolean;
  style?: StyleProp<ViewStyle>;
};
