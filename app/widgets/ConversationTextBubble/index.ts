export { BubbleFrame } from './BubbleFrame';
export { ConversationTextBubble } from './ConversationTextBubble';
export { findIfContinuousThread } from './findIfContinuousThread';
export { ReadMark } from './ReadMark';
export { SenderLine } from './SenderLine';
