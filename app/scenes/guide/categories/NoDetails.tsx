/*
 * Fills the screen with a message that is worded differently for the owner and the sitter.
 */
import { AppConfig } from '../../../config/AppConfig';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import type { Side } from '../../../model/records/common';
import { texts } from '../../../texts/texts';
import { NoData } from '../../../widgets/NoData';

/**
 * Worked out once, when the module loads. A window of 800 with a navigation height of 60 would
 * give 680.
 */
const HEIGHT = AppConfig.window.height - 2 * Size.TopNavigation.TotalHeight;

/** Shown instead of a tab that the owner hasn't filled in. */
export const NoDetails = ({ side }: { side: Side }) => (
  <Spacer height={HEIGHT}>
    <NoData text={side === 'owner' ? texts.text.noWelcomeGuideData : texts.text.noDetailsInWelcomeGuide} />
  </Spacer>
);
