import type { ReactNode } from 'react';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';

type Props = { title?: string; testID?: string; children: ReactNode };

/** Some account pages keep the bottom navigation, which would cover the end of their content. */
const FOOTER_SIZE = Size.BottomNavigation.AbsoluteHeight;

/** A plain account page: content that scrolls below a bar with a back button. */
export const Page = ({ title, testID, children }: Props) => (
  <Screen testID={testID}>
    <ScrollViewWithHeaderView footerSize={FOOTER_SIZE}>
      <NavigationHeaderView grey title={title} />
      {children}
    </ScrollViewWithHeaderView>
  </Screen>
);
