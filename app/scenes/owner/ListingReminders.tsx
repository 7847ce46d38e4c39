/*
 * Shows a short explanation and a button that opens the owner's dashboard on the website. The page
 * loads nothing and reads nothing from the store, so it has no loading state; its single effect is
 * the `openWebPage` action that the button dispatches.
 */
import { openWebPage } from '../../actions/everyday';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useScene } from '../../hooks/useScene';
import { webPages } from '../../model/webPages';
import { texts } from '../../texts/texts';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';

/** Explains the reminders for a sitter, which owners write on the website. */
export function ListingReminders() {
  const testID = useScene('OwnerListingReminders');
  const dispatch = useAppDispatch();
  // Used twice, as the heading here and as the title of the web page, so the owner sees the same
  // words after the change to the website.
  const title = texts.title.myListingRemindersEdit;
  // The space below the content is as high as the top navigation, which balances the header for
  // content that is set in the middle.
  return (
    <ScrollViewWithHeaderView middle footerSize={Size.TopNavigation.TotalHeight} testID={testID()}>
      <NavigationHeaderView grey />
      <Spacer center padding={Size.Padding.Base}>
        <Title center darkGrey>
          {title}
        </Title>
        <Spacer top={Size.Padding.Small} bottom={Size.Padding.Big}>
          <Body center grey>
            {texts.text.listingRemindersText}
          </Body>
        </Spacer>
        <Button
          primaryColor
          width={Size.ButtonWidth.Wide}
          icon="chevron-right"
          text={texts.button.addReminders}
          onPress={() => dispatch(openWebPage(webPages.DASHBOARD, { title }))}
        />
      </Spacer>
    </ScrollViewWithHeaderView>
  );
}
