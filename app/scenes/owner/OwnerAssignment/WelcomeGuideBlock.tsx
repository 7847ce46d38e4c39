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

/** Leads to the guide, to read or to share it; an owner without one is shown where guides are made. */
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

  /** The owner may have written one elsewhere before it opens, and on the site until it is closed. */
  function explain(isOpen: boolean) {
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
          // What could not be loaded is tried again on its own page.
          onPress={loadState === 'empty' ? () => explain(true) : openGuide}
          testID={testID('ShareWelcomeGuide')}
        />
      )}
      <NoWelcomeGuideModal
        listingId={ids.listingId}
        hasGuide={Boolean(guide)}
        onGuideCreated={loadAgain}
        visible={isExplaining}
        onClose={() => explain(false)}
      />
    </>
  );
}

/** It stays open while the owner is away on the site, and may send them there again. */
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
    // By then the guide may hold what the owner has written, and a new one might take its place.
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
