import { View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import { Palette } from '../../../app/design/tokens';
import { Animal } from '../../../app/model/enums';
import { InStore } from '../../../app/testing/InStore';
import { loadStates } from '../../../app/testing/loadStates';
import { images } from '../../../app/texts/assets';
import { AvatarCard } from '../../../app/widgets/AvatarCard';
import { AvatarPhoto } from '../../../app/widgets/AvatarPhoto';
import { AvatarWithVerification } from '../../../app/widgets/AvatarWithVerification';
import { FeatureLabel, FeatureLabels } from '../../../app/widgets/FeatureLabel';
import { HomeMap } from '../../../app/widgets/HomeMap';
import { InventoryLoadingState } from '../../../app/widgets/InventoryLoadingState';
import { InventoryMembershipBlock } from '../../../app/widgets/InventoryMembershipBlock';
import { PetAvatarCard } from '../../../app/widgets/PetAvatarCard';
import { PetStrip } from '../../../app/widgets/PetStrip';
import { SideAvatarCardListItem } from '../../../app/widgets/SideAvatarCardListItem';
import { TitledSection } from '../../../app/widgets/TitledSection';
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
  PetStrip: (
    <PetStrip pets={Object.values(Animal).map((type) => ({ id: type, type }))} onPetPress={console.log} />
  ),
  HomeMap: <HomeMap id="1" point={{ latitude: 51.4, longitude: -2.4 }} title="Bath" />,
  'TitledSection: a text, FeatureLabels': (
    <Spacer horizontal={24}>
      <TitledSection title="About me" text={long} />
      <TitledSection title="Pets">
        <FeatureLabels labels={Object.values(Animal).map((kind) => ({ text: kind, icon: kind }))} />
      </TitledSection>
    </Spacer>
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
        <InventoryLoadingState loadState={loadStates.loading} />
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
