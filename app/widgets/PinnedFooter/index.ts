export { PINNED_FOOTER_HEIGHT, PinnedFooter } from './PinnedFooter';
