/** How long a page takes to open or close, in ms. Apart from the transitions, for what runs without a screen. */
export const TRANSITION_TIME = 500;
