import { View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import { Palette } from '../../../app/design/tokens';
import { Animal } from '../../../app/model/enums';
import { InStore } from '../../../app/testing/InStore';
import { images } from '../../../app/texts/assets';
import { AvatarCard } from '../../../app/widgets/AvatarCard';
import { AvatarPhoto } from '../../../app/widgets/AvatarPhoto';
import { AvatarWithVerification } from '../../../app/widgets/AvatarWithVerification';
import { FeatureLabel } from '../../../app/widgets/FeatureLabel';
import { InventoryLoadingState } from '../../../app/widgets/InventoryLoadingState';
import { InventoryMembershipBlock } from '../../../app/widgets/InventoryMembershipBlock';
import { PetAvatarCard } from '../../../app/widgets/PetAvatarCard';
import { SideAvatarCardListItem } from '../../../app/widgets/SideAvatarCardListItem';
import { long } from './texts';
import type { Examples } from './types';

const photo = { publicId: 'media/person/1.jpg', description: 'Anna' };
const thisYear = new Date().getFullYear();

export const people: Examples = {
  'AvatarPhoto: smaller, small, none, medium': (
    <Row middle spaceAround>
      <AvatarPhoto smaller photo={photo} />
      <AvatarPhoto small photo={photo} />
      <AvatarPhoto photo={photo} />
      <AvatarPhoto medium photo={photo} />
    </Row>
  ),
  'big and bigger': (
    <Row middle spaceAround>
      <AvatarPhoto big photo={photo} />
      <AvatarPhoto bigger photo={photo} />
    </Row>
  ),
  'border, coloured border, ring, no photo, pet without photo': (
    <Spacer lightPrimaryColor vertical={8}>
      <Row middle spaceAround>
        <AvatarPhoto border photo={photo} />
        <AvatarPhoto border borderColor={Palette.Accent.color()} photo={photo} />
        <AvatarPhoto border showAvatarRing photo={photo} />
        <AvatarPhoto small border />
        <AvatarPhoto small placeholder={images.placeholderCat} />
      </Row>
    </Spacer>
  ),
  'AvatarWithVerification: basic, standard, enhanced and big': (
    <Row wrap spaceAround>
      <AvatarWithVerification noFlex photo={photo} verificationLevel="basic" />
      <AvatarWithVerification
        noFlex
        photo={photo}
        verificationLevel="standard"
        onPress={() => console.log('avatar')}
      />
      <AvatarWithVerification noFlex photo={photo} verificationLevel="enhanced" big />
    </Row>
  ),
  'AvatarCard with all lines, without meta, with a title only': (
    <Row wrap>
      <AvatarCard title={long} subtitle={long} meta="3 years old" photo={photo} onCardPress={console.log} />
      <AvatarCard title="Anna" subtitle={long} photo={photo} />
      <AvatarCard title="Anna" />
    </Row>
  ),
  'PetAvatarCard of every kind': (
    <Row wrap>
      {[...Object.values(Animal), 'unicorn'].map((type, age) => (
        <PetAvatarCard
          key={type}
          pet={{ id: type, type, yearOfBirth: thisYear - age, description: 'Loves visitors' }}
          onCardPress={() => console.log(type)}
        />
      ))}
    </Row>
  ),
  FeatureLabel: (
    <Row wrap>
      <FeatureLabel text="Garden" />
      <Spacer left={8} />
      <FeatureLabel text="Dogs" icon="dog" />
    </Row>
  ),
  'InventoryMembershipBlock: premium, standard, without photo': (
    <Spacer horizontal={24}>
      <InventoryMembershipBlock title="Owner" membershipTier="premium" name="Anna" avatarPhoto={photo} />
      <Spacer top={24} />
      <InventoryMembershipBlock title="Owner" membershipTier="standard" name={long} avatarPhoto={photo} />
      <Spacer top={24} />
      <InventoryMembershipBlock title="Owner" membershipTier="premium" />
    </Spacer>
  ),
  InventoryLoadingState: (
    <View style={{ height: 360 }}>
      <InStore openedBy="slideFromRight">
        <InventoryLoadingState />
      </InStore>
    </View>
  ),
  'SideAvatarCardListItem: full, reversed, short': (
    <>
      <SideAvatarCardListItem
        avatarPhoto={photo}
        avatarLabelView={
          <Body xSmall grey center>
            New
          </Body>
        }
        title={
          <Body darkGrey bold>
            Anna
          </Body>
        }
        body={long}
        label="Yesterday"
        labelStyle={{ grey: true }}
        footer={
          <Body small darkGrey>
            05 Mar - 12 Mar 2024
          </Body>
        }
      />
      <SideAvatarCardListItem reverse showAvatarRing avatarPhoto={photo} body={long} />
      <SideAvatarCardListItem verticalPadding={8} body="Hello" bodyColor={Palette.Accent.color()} />
    </>
  ),
};
