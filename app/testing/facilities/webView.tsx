import { act, screen } from '@testing-library/react-native';
import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { noting } from '@/platform/journal';
import type { WebViewHandle } from '@/platform/webView/webViewProps';

const TEST_ID = 'web view';

export function NativeWebView({ ref, ...props }: WebViewProps & { ref?: Ref<WebViewHandle> }) {
  useImperativeHandle(ref, () => noting('webView', ['goBack']));
  return <View {...props} testID={TEST_ID} />;
}

/** The web view on the screen: what it was given, and the way to tap a link in its page. */
export function webView() {
  const { props } = screen.getByTestId(TEST_ID);
  return {
    url: props.source.uri as string,
    script: props.injectedJavaScript as string | undefined,

    /** Resolves with whether the view went there. */
    async followLink(url: string) {
      let isAllowed = false;
      await act(() => {
        isAllowed = props.onShouldStartLoadWithRequest({ url, isTopFrame: true });
        if (!isAllowed) return;
        props.onLoadStart();
        props.onNavigationStateChange({ url });
        props.onLoad();
      });
      return isAllowed;
    },

    /** The page's server responds, but the page never completes. */
    respond: () => act(() => props.onLoadProgress({ nativeEvent: { progress: 0.5 } })),

    /** Android first reports that the page has loaded. */
    fail: () =>
      act(() => {
        props.onLoad();
        props.onError();
      }),
  };
}

export const hasWebView = () => screen.queryByTestId(TEST_ID) !== null;
