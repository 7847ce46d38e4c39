import { Body } from '../../../../design/Body';
import { Spacer } from '../../../../design/Spacer';
import { Size } from '../../../../design/tokens';

/** An explanation above the dates or buttons that it concerns. */
export function Note({ children }: { children: string }) {
  return (
    <Spacer bottom={Size.Padding.Small}>
      <Body small grey>
        {children}
      </Body>
    </Spacer>
  );
}
