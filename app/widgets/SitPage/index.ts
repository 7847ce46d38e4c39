export { ChatBar, getChatBarHeight } from './ChatBar';
export { NextStep } from './NextStep';
export { OpinionStars } from './OpinionStars';
export { SitDates } from './SitDates';
export { useLeaveReminder, useSitPrompt } from './useSitPrompt';
