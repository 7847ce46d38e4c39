import { StyleSheet } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { Body } from '../design/Body';
import { Column } from '../design/Column';
import { Row } from '../design/Row';
import { Spacer } from '../design/Spacer';
import { Title } from '../design/Title';
import { Palette, Size } from '../design/tokens';
import { PlanTiers } from '../model/enums';
import type { Media } from '../model/records/common';
import { texts } from '../texts/texts';
import { AvatarPhoto } from './AvatarPhoto';
import { FeatureLabel } from './FeatureLabel';

export type InventoryMembershipBlockProps = {
  title: string;
  membershipTier: string | undefined;
  name?: string;
  avatarPhoto?: Media;
};

/** The member to whom a listing or profile belongs, with a label for premium members. */
export function InventoryMembershipBlock({
  title,
  membershipTier,
  name,
  avatarPhoto,
}: InventoryMembershipBlockProps) {
  const isPremium = membershipTier === PlanTiers.PREMIUM;
  // On a narrow phone the label has no room beside the avatar.
  const isLabelBeside = isPremium && !(avatarPhoto && AppConfig.isNarrow);
  return (
    <Spacer>
      <Title darkGrey>{title}</Title>
      <Spacer top={Size.Padding.Small} />
      <Row>
        {avatarPhoto && (
          <>
            <AvatarPhoto photo={avatarPhoto} />
            <Spacer width={Size.Padding.Small} />
          </>
        )}
        <Column middle={!isLabelBeside} space={isLabelBeside} style={styles.texts}>
          {name ? <Body darkGrey>{name}</Body> : null}
          {isLabelBeside && <PremiumLabel />}
        </Column>
      </Row>
      {isPremium && !isLabelBeside && (
        <Spacer top={Size.Padding.Small}>
          <PremiumLabel />
        </Spacer>
      )}
    </Spacer>
  );
}

const PremiumLabel = () => (
  <Row>
    <FeatureLabel
      text={texts.label.premiumMembership}
      icon="premium"
      background={Palette.Primary.color(900)}
      textColor={Palette.Utility.White.color()}
      iconColor={Palette.Quaternary.color()}
    />
  </Row>
);

const styles = StyleSheet.create({ texts: { flexShrink: 1 } });
