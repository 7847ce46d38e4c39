import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { ActionListItem } from '../../../design/ActionListItem';
import { Border } from '../../../design/Border';
import { Row } from '../../../design/Row';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { useLoadState } from '../../../hooks/useProgress';
import { useSend } from '../../../hooks/useSend';
import type { SceneParams } from '../../../model/navigation/params/index';
import type { Id } from '../../../model/records/common';
import { webPages } from '../../../model/webPages';
import { openLink } from '../../../platform/links/open';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { ActionModal } from '../../../widgets/ActionModal';
import { NextStep } from '../../../widgets/SitPage';
import { loadGuide, type PartProps } from './parts';

type Props = PartProps & Pick<SceneParams['OwnerAssignment'], 'assignmentType'>;

/** Opens the welcome guide, to read or to share it. If there is none, a dialog explains how to create one. */
export function WelcomeGuideBlock({ ids, assignmentType, sit, testID }: Props) {
  const dispatch = useAppDispatch();
  const guide = useAppSelector(selectors.getOwnerWelcomeGuide, ids.listingId);
  const loadState = useLoadState(loadGuide(ids), guide);
  const [isExplaining, setExplaining] = useState(false);

  function openGuide() {
    const params = { ...ids, assignmentType, ownerId: sit.ownerId };
    dispatch(actions.app.navigation.modal({ scene: 'OwnerWelcomeGuide', params }));
  }

  const loadAgain = () => dispatch({ ...loadGuide(ids), forceReload: true });

  /**
   * Opens or closes the dialog. In both cases the guide is reloaded, because the owner may have written it on the website in
   * the meantime.
   */
  function setDialogOpen(isOpen: boolean) {
    setExplaining(isOpen);
    loadAgain();
  }

  return (
    <>
      {loadState === 'ready' && sit.welcomeGuideStatus?.publishedAt ? (
        <>
          <Border lightestGrey />
          <Row>
            <ActionListItem
              id="welcomeGuide"
              iconType="guide"
              label={texts.button.myWelcomeGuide}
              onPress={openGuide}
            />
          </Row>
        </>
      ) : (
        <NextStep
          secondary
          isLoading={loadState === 'loading'}
          text={texts.button.viewAndShareWelcomeGuide}
          // If the guide could not be loaded, its own page tries again.
          onPress={loadState === 'empty' ? () => setDialogOpen(true) : openGuide}
          testID={testID('ShareWelcomeGuide')}
        />
      )}
      <NoWelcomeGuideModal
        listingId={ids.listingId}
        hasGuide={Boolean(guide)}
        onGuideCreated={loadAgain}
        visible={isExplaining}
        onClose={() => setDialogOpen(false)}
      />
    </>
  );
}

/** Stays open while the owner is on the website, so that they can go back there. */
function NoWelcomeGuideModal({
  listingId,
  hasGuide,
  onGuideCreated,
  ...dialog
}: {
  listingId: Id;
  hasGuide: boolean;
  onGuideCreated: () => void;
  visible: boolean;
  onClose: () => void;
}) {
  const { title, message, meta, button } = texts.modal.noWelcomeGuide;
  const { onPress: createGuide } = useSend(actions.api.owner.createWelcomeGuide({ data: { listingId } }), {
    onSuccess: onGuideCreated,
  });
  const create = useGuardedPress(() => {
    openLink(webPages.CREATE_WELCOME_GUIDE.uri);
    // At a second press the guide may already contain the owner's texts, and a new one might replace it.
    if (!hasGuide) createGuide();
  });

  return (
    <ActionModal
      {...dialog}
      title={title}
      text={message}
      meta={meta}
      buttonText={button}
      buttonProps={{ primaryColor: true, smallText: true }}
      onSuccess={create}
    />
  );
}
