import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Palette, Size } from '../../../design/tokens';
import type { Media } from '../../../model/records/common';
import { AvatarPhoto } from '../../../widgets/AvatarPhoto';

export type Member = { name?: string; photo?: Media };

/** The colour of the band, which the navigation header above it and the bar at the bottom share. */
export const bandStyle = { backgroundColor: Palette.Utility.Grey.color(100) };

/** The member about whom the review or feedback is written, on a grey band. */
export function MemberBand({ name, photo, above, below }: Member & { above?: ReactNode; below?: ReactNode }) {
  return (
    <View style={[styles.band, bandStyle]}>
      {above}
      <Spacer vertical={Size.Padding.Small}>
        <AvatarPhoto small photo={photo} />
      </Spacer>
      <Body small bold darkGrey center>
        {name || ' '}
      </Body>
      {below}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { alignItems: 'center', paddingHorizontal: Size.Padding.Base, paddingBottom: Size.Padding.Base },
});
