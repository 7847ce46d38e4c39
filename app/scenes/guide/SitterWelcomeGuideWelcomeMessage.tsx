import { actions } from '../../actions/actions';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useRoute } from '../../hooks/useRoute';
import type { Id } from '../../model/records/common';
import { texts } from '../../texts/texts';
import { ConfirmationModal } from '../../widgets/ConfirmationModal';

/** Wider than usual, because otherwise the caption would need two lines. */
const BUTTON_WIDTH = 272;

type Props = { visible: boolean; assignmentId: Id };

/** Announces a sit's guide, until the sitter has opened it once on this phone. */
export function SitterWelcomeGuideWelcomeMessage({ visible, assignmentId }: Props) {
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  return (
    <ConfirmationModal
      visible={visible}
      animation="welcomeGuide"
      title={texts.title.welcomeGuideFirstMessage}
      text={texts.text.welcomeGuideFirstMessage}
      buttonText={texts.button.openWelcomeGuide}
      buttonProps={{ primaryColor: true, width: BUTTON_WIDTH }}
      onClose={() => dispatch(actions.app.navigation.back(key))}
      onSuccess={() => dispatch(actions.app.settings.welcomeGuideMessageRead({ data: { assignmentId } }))}
    />
  );
}
