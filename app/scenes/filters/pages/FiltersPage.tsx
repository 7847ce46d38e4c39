import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../../design/Button';
import { Screen } from '../../../design/Screen';
import { Size } from '../../../design/tokens';
import { texts } from '../../../texts/texts';
import { NavigationHeaderView, TEXT_BUTTON } from '../../../widgets/NavigationHeader';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';

type Props = {
  onClear: () => void;
  onApply: () => void;
  /** The line below the header is visible even before the page has been scrolled. */
  ruled?: boolean;
  children: ReactNode;
  testID?: string;
};

/** The frame of both filter pages: the cross and "Clear" above the sections, "Apply filters" below them. */
export function FiltersPage({ onClear, onApply, ruled, children, testID }: Props) {
  return (
    <Screen testID={testID}>
      <ScrollViewWithHeaderView contentContainerStyle={styles.content}>
        <NavigationHeaderView
          grey
          borderOpacity={ruled ? 1 : undefined}
          rightAction={onClear}
          rightButtonProps={TEXT_BUTTON}
          rightText={texts.button.clear}
        />
        {children}
      </ScrollViewWithHeaderView>
      <PinnedFooter>
        <Button primaryColor text={texts.button.applyFilters} onPress={onApply} />
      </PinnedFooter>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: {
    paddingTop: Size.TopNavigation.TotalHeight + Size.Padding.Big,
    paddingHorizontal: Size.Padding.Base,
    paddingBottom: 150,
  },
});
