import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { useAnalyticsScreenEvent } from '../../design/base/screenViewed';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { images } from '../../texts/assets';
import { texts } from '../../texts/texts';
import { onReturn } from '../listeners/onReturn';

const { title, bodyOne, bodyTwo } = texts.scene.maintenance;

/** The member can only wait. Each return to the app repeats its start, which checks whether the maintenance has ended. */
export function Maintenance() {
  useAnalyticsScreenEvent({ screenName: 'Maintenance' });
  const dispatch = useAppDispatch();
  useEffect(() => onReturn(() => dispatch(actions.app.init())), [dispatch]);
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
