import { openWebPage } from '../actions/everyday';
import { webPages } from '../model/webPages';
import { texts } from '../texts/texts';
import { useAppDispatch } from './useAppDispatch';

/** Returns a function that opens the sitter's profile in the website's editor. */
export function useEditProfile() {
  const dispatch = useAppDispatch();
  return () =>
    dispatch(
      openWebPage(webPages.ACCOUNTS_PROFILE_EDIT, {
        by: 'modal',
        title: texts.title.editProfile,
      }),
    );
}
