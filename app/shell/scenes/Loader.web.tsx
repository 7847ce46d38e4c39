import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Loader as LoadingPaw } from '../../design/Loader';
import { styles } from './Blank';

/** Most starts are over by then, and never pay for the animation's player. */
const STILL_FOR = 400;

/** The animation's first frame, which public/index.html shows until the app draws. */
const stillPaws = document.querySelector('#root > svg');

const centred = { margin: 'auto' } as const;

const holdStillPaws = (box: View | null) => {
  if (stillPaws) (box as HTMLElement | null)?.append(stillPaws);
};

export function Loader() {
  const [isMoving, setIsMoving] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsMoving(true), STILL_FOR);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.container}>
      {isMoving ? <LoadingPaw /> : <View ref={holdStillPaws} role="progressbar" style={centred} />}
    </View>
  );
}
