import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Palette, Size } from '../../../design/tokens';
import type { Media } from '../../../model/records/common';
import { AvatarPhoto } from '../../../widgets/AvatarPhoto';

export type Member = { name?: string; photo?: Media };

/** For the navigation header above the band, and whatever else shares its colour. */
export const bandStyle = { backgroundColor: Palette.Utility.Grey.color(100) };

/** Whom the member is writing about, on grey. */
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
