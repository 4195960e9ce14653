import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import { isIOS } from '@/platform/device';
import type { WebViewProps } from './webViewProps';

/** Both platforms report a progress of 0.1 before the server has responded. */
const SILENT_PROGRESS = 0.11;

const nothing = () => <></>;

export function WebView({
  url,
  title,
  script,
  playsMedia = false,
  shouldLoad,
  onAddressChange,
  onStep,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }));

  return (
    <NativeWebView<object>
      ref={view}
      source={{ uri: url }}
      accessibilityLabel={title}
      // Other schemes would be opened by the package. `shouldLoad` decides about them.
      originWhitelist={['*']}
      automaticallyAdjustContentInsets={false}
      scalesPageToFit
      bounces={false}
      sharedCookiesEnabled
      // On iOS this keeps all cookies in the shared store, which a sign-out clears.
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
      // Android calls this only once the server has responded.
      onLoadStart={() => onStep(isIOS ? 'requested' : 'responding')}
      onLoadProgress={({ nativeEvent: { progress } }) => {
        if (progress > SILENT_PROGRESS) onStep(progress < 1 ? 'responding' : 'loaded');
      }}
      onLoad={() => onStep('loaded')}
      onError={() => onStep('failed')}
      renderLoading={nothing}
      renderError={nothing}
      onContentProcessDidTerminate={() => view.current?.reload()}
      onRenderProcessGone={() => onStep('failed')}
    />
  );
}
