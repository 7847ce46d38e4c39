/*
 * Turns a list of tab ids into a `Tabber` with a fixed title. The "message" tab has a text of its
 * own, and the other tabs are drawn by the caller's `renderCategory`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Body } from '../../design/Body';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { texts } from '../../texts/texts';
import { PINNED_FOOTER_HEIGHT } from '../../widgets/PinnedFooter';
import { Tabber, type TabberProps } from './Tabber/Tabber';
import type { CategoryName, GuideTab } from './tables';

type GuideTabsProps = Pick<TabberProps<GuideTab, never>, 'navigationHeaderProps'> & {
  tabs: readonly GuideTab[];
  title: string;
  renderCategory: (category: CategoryName) => ReactNode;
  /** Shown at the bottom of the "Welcome" tab, over its content. */
  welcomeFooter?: ReactNode;
};

/** The tabs of a welcome guide, for both sides. */
export function GuideTabs({ tabs, title, renderCategory, welcomeFooter, ...tabber }: GuideTabsProps) {
  // The message gets extra space at the bottom, as high as the pinned footer, so that its last
  // lines can be scrolled out from under it.
  const renderSection = (id: GuideTab) =>
    id === 'message' ? (
      <Spacer padding={Size.Padding.Base} bottom={Size.Padding.Base + PINNED_FOOTER_HEIGHT}>
        <Body grey>{texts.scene.welcomeGuide.welcomeMessage}</Body>
      </Spacer>
    ) : (
      <Spacer bottom={Size.Padding.Big + Size.SafeArea.Bottom}>{renderCategory(id)}</Spacer>
    );

  // `activeTab` is a position, so it is looked up in `tabs` before comparing. The footer thus
  // stays with the message even if the caller passes other tabs.
  return (
    <Tabber
      {...tabber}
      tabs={tabs.map((id) => ({ id, text: texts.scene.welcomeGuide.tabs[id] }))}
      PageHeaderView={
        <Title darkGrey center lines={1} style={styles.title}>
          {title}
        </Title>
      }
      pageHeaderPadding={0}
      renderSectionItem={renderSection}
      renderFooter={(activeTab) => tabs[activeTab] === 'message' && welcomeFooter}
    />
  );
}

/**
 * Lies over the header, below the safe area, with a line as high as the navigation bar.
 */
const styles = StyleSheet.create({
  title: {
    position: 'absolute',
    top: Size.SafeArea.Top,
    left: 0,
    right: 0,
    lineHeight: Size.TopNavigation.Height,
  },
});
