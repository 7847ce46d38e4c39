import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { texts } from '../../texts/texts';

/** Invites an owner who has no welcome guide to write one. */
export const NoWelcomeGuide = ({ onCreatePress }: { onCreatePress: () => void }) => (
  <Spacer horizontal={Size.Padding.Base} vertical={Size.Padding.Big}>
    <Title darkGrey>{texts.title.welcomeGuide}</Title>
    <Spacer vertical={Size.Padding.Small}>
      <Body darkGrey>{texts.text.noWelcomeGuideCreated}</Body>
    </Spacer>
    <Spacer bottom={Size.Padding.Big}>
      <Body grey>{texts.text.noWelcomeGuideCreatedMeta}</Body>
    </Spacer>
    <Button
      primaryColor
      icon="chevron-right"
      text={texts.button.createMyWelcomeGuide}
      width={Size.ButtonWidth.Wide}
      onPress={onCreatePress}
    />
  </Spacer>
);
