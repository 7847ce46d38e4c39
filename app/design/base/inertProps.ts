/** Hides a view from screen readers and the Tab key while it stays on the screen. */
export const inertProps = (isInert: boolean) => ({
  'aria-hidden': isInert,
  inert: isInert,
  // React Native flattens a view that has no effect. Each change would then detach its children and attach them again.
  collapsable: false,
});
