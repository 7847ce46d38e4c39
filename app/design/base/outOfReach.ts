/** For a view that stays on the screen while neither a screen reader nor the Tab key is to stray into it. */
export const outOfReach = (isOut: boolean) => ({ 'aria-hidden': isOut, inert: isOut });
