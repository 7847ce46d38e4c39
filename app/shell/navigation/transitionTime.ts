/** The duration of opening or closing a page, in ms. In a file of its own, for code that runs without React Native. */
export const TRANSITION_TIME = 500;
