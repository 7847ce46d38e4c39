import { openWebPage } from '../actions/everyday';
import { webPages } from '../model/webPages';
import { texts } from '../texts/texts';
import { useAppDispatch } from './useAppDispatch';

/** Gives the function that opens the site's editor of the sitter's profile. */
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
