type ScreenViewedListener = (screen: string) => void;

let listener: ScreenViewedListener | undefined;

/** The shell hands in its analytics event once at start; scenes reach it without knowing the shell. */
export function setScreenViewedListener(next: ScreenViewedListener) {
  listener = next;
}

export function reportScreenViewed(screen: string) {
  listener?.(screen);
}
