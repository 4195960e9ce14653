import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import { isIOS } from '@/platform/device';
import type { WebViewProps } from './webViewProps';

export function WebView({
  url,
  title,
  script,
  playsMedia = false,
  shouldLoad,
  onAddressChange,
  onLoadingChange,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  const reload = () => view.current?.reload();
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack(), reload }));

  return (
    <NativeWebView<object>
      ref={view}
      source={{ uri: url }}
      accessibilityLabel={title}
      originWhitelist={['*']}
      automaticallyAdjustContentInsets={false}
      scalesPageToFit
      bounces={false}
      startInLoadingState
      sharedCookiesEnabled
      // On iOS this also keeps cookies nowhere but in the shared store, which a sign-out clears.
      cacheEnabled={!isIOS}
      javaScriptEnabled
      setSupportMultipleWindows={false}
      injectedJavaScriptBeforeContentLoaded={script}
      injectedJavaScriptBeforeContentLoadedForMainFrameOnly={false}
      injectedJavaScript={script}
      injectedJavaScriptForMainFrameOnly={false}
      // iOS injects no script into a view that does not listen for messages.
      onMessage={() => {}}
      mediaPlaybackRequiresUserAction={!playsMedia}
      allowsInlineMediaPlayback={playsMedia}
      allowsBackForwardNavigationGestures={playsMedia}
      onShouldStartLoadWithRequest={(request) =>
        shouldLoad?.({ url: request.url, isTopFrame: request.isTopFrame !== false }) ?? true
      }
      onNavigationStateChange={(state) => onAddressChange?.(state.url)}
      onLoadStart={() => onLoadingChange?.(true)}
      onLoadEnd={() => onLoadingChange?.(false)}
      onContentProcessDidTerminate={reload}
    />
  );
}
