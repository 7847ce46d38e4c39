import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useNativeDriver } from '../../../design/animation/animatable';
import { Button } from '../../../design/Button';
import { disabledStyles } from '../../../design/disabledStyles';
import { Palette, Size } from '../../../design/tokens';

const SLIDING_TIME = 350;
const HEIGHT = Size.BottomNavigation.AbsoluteHeight;
const TEXT_ONLY = { secondary: true, noBorder: true, square: true, horizontal: Size.Padding.Base };

type Props = {
  isShown: boolean;
  selectText: string;
  onSelect: () => void;
  actionText: string;
  canAct: boolean;
  onAction: () => void;
};

/** Slides in where the bottom navigation was. */
export function EditBar({ isShown, selectText, onSelect, actionText, canAct, onAction }: Props) {
  const [translateY] = useState(() => new Animated.Value(HEIGHT));
  const [isHidden, setHidden] = useState(true);
  useEffect(() => {
    if (isShown) setHidden(false);
    const slide = Animated.timing(translateY, {
      toValue: isShown ? 0 : HEIGHT,
      duration: SLIDING_TIME,
      useNativeDriver,
    });
    slide.start(({ finished }) => finished && setHidden(!isShown));
    return slide.stop;
  }, [isShown, translateY]);

  if (isHidden && !isShown) return null;
  return (
    <Animated.View aria-hidden={!isShown} style={[styles.bar, { transform: [{ translateY }] }]}>
      <Button
        {...TEXT_ONLY}
        left
        darkGrey
        bold={false}
        text={selectText}
        disabled={!isShown}
        onPress={onSelect}
      />
      <Button
        {...TEXT_ONLY}
        right
        primaryColor
        text={actionText}
        disabled={!canAct}
        disabledStyle={disabledStyles.faded}
        onPress={onAction}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: HEIGHT,
    flexDirection: 'row',
    backgroundColor: Palette.Utility.White.color(),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Palette.Utility.Grey.color(300),
  },
});
