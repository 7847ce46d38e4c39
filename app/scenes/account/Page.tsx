import type { ReactNode } from 'react';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';

type Props = { title?: string; testID?: string; children: ReactNode };

/** Some pages are opened under the tabs, which lie over their end. */
const FOOTER_SIZE = Size.BottomNavigation.AbsoluteHeight;

/** A plain page of the account: the bar with the way back, over content that scrolls. */
export const Page = ({ title, testID, children }: Props) => (
  <Screen testID={testID}>
    <ScrollViewWithHeaderView footerSize={FOOTER_SIZE}>
      <NavigationHeaderView grey title={title} />
      {children}
    </ScrollViewWithHeaderView>
  </Screen>
);
