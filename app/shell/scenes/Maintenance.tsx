import { Image, StyleSheet } from 'react-native';
import { Body } from '../../design/Body';
import { useAnalyticsScreenEvent } from '../../design/base/screenViewed';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { images } from '../../texts/assets';
import { texts } from '../../texts/texts';

const { title, bodyOne, bodyTwo } = texts.scene.maintenance;

/** The member can only wait: the next start of the app checks again whether the maintenance has ended. */
export function Maintenance() {
  useAnalyticsScreenEvent({ screenName: 'Maintenance' });
  return (
    <Spacer flex middle white padding={Size.Padding.Base} style={styles.container}>
      <Image source={images.logoFull} style={styles.logo} resizeMode="contain" />
      <Title center darkGrey>
        {title}
      </Title>
      <Body center darkGrey>
        {bodyOne}
      </Body>
      <Body center darkGrey>
        {bodyTwo}
      </Body>
    </Spacer>
  );
}

const styles = StyleSheet.create({
  container: { gap: Size.Padding.Base },
  logo: { width: '100%', height: 'auto', aspectRatio: 7.2 },
});
