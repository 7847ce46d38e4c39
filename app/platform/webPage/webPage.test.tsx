import { render } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { WebPage } from '.';

test('a page that is covered or left gives the keyboard back', async () => {
  const inject = jest.spyOn(WebView.prototype, 'injectJavaScript');
  const noop = () => undefined;
  const page = (isInReach: boolean) => (
    <WebPage
      {...{ address: 'https://kindlewick.example', headers: {}, userAgent: '', isInReach }}
      onMessage={noop}
      onLoadEnd={noop}
      onFail={noop}
    />
  );
  const { rerender } = await render(page(false));
  await rerender(page(true));
  expect(inject).not.toHaveBeenCalled();
  await rerender(page(false));
  expect(inject.mock.calls).toEqual([[expect.stringContaining('.blur()')]]);
});
