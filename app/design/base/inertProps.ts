/** For a view that stays on the screen while neither a screen reader nor the Tab key is to stray into it. */
export const inertProps = (isOut: boolean) => ({
  'aria-hidden': isOut,
  inert: isOut,
  // Phones leave out a view that does nothing: each change would take all that is in it off the screen and back.
  collapsable: false,
});
