import type { ReactNode } from 'react';
import { Size } from '../../../design/tokens';
import type { MembershipPlan } from '../../../model/records/account';
import type { LoadedProps } from '../../../widgets/Loaded';
import { EARLY_BORDER, NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { HeaderCurrencySelect } from './HeaderCurrencySelect';

type Props = Pick<LoadedProps, 'loadState'> & {
  /** The plan whose currency can be changed in the bar. With `null` the bar has no currency button. */
  membership: MembershipPlan | null;
  /** Free space after the content, above the bottom inset. */
  footerSize: number;
  children: ReactNode;
};

/** The scrolling page around membership plans and their prices. */
export const PlansPage = ({ membership, loadState, footerSize, children }: Props) => (
  <ScrollViewWithHeaderView
    contentContainerStyle={{ paddingHorizontal: Size.Padding.Base }}
    footerSize={footerSize + Size.SafeArea.Bottom}
    loadState={loadState}
  >
    <NavigationHeaderView
      grey
      borderThreshold={EARLY_BORDER}
      rightView={membership && <HeaderCurrencySelect membership={membership} />}
    />
    {children}
  </ScrollViewWithHeaderView>
);
