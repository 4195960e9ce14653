import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { color } from '@/foundation/theme/tokens';
import { openLink } from '@/platform/links';
import { useHiddenFromRecording } from '@/platform/sessionRecording/useHiddenFromRecording';
import { WebView } from '@/platform/webView/WebView';
import {
  LOADING_LIMIT_MS,
  type LoadRequest,
  type LoadStep,
  type WebViewProps,
} from '@/platform/webView/webViewProps';
import { FailedState } from './EmptyState';
import { Spinner } from './Spinner';

const FOR_ANOTHER_APP = /^(tel|mailto|sms):/i;

/** The last three are for frames inside a page. */
const LOADABLE = /^(https?|about|blob|data):/i;

export interface WebPageProps extends Omit<WebViewProps, 'onStep'> {
  onLoadingChange?: (isLoading: boolean) => void;
}

/** A web page inside the app. A new `url` starts a new history. */
export const WebPage = (props: WebPageProps) => <Browsing key={props.url} {...props} />;

function Browsing({ url, shouldLoad, onAddressChange, onLoadingChange, ...view }: WebPageProps) {
  const address = useRef(url);
  const [start, setStart] = useState(url);
  const [step, setStep] = useState<LoadStep>('requested');
  const [hasShown, setHasShown] = useState(false);
  if (step === 'loaded' && !hasShown) setHasShown(true);

  // Any page may ask for a password or a card number.
  useHiddenFromRecording(true);

  const isLoading = step === 'requested' || step === 'responding';
  const reportLoading = useEffectEvent(() => onLoadingChange?.(isLoading));
  useEffect(() => reportLoading(), [isLoading]);

  useEffect(() => {
    if (!isLoading) return;
    // A page that has begun to arrive is shown, even if it never completes. And for a link within the
    // page, iOS reports only the request.
    const outcome = hasShown || step === 'responding' ? 'loaded' : 'failed';
    const limit = setTimeout(() => setStep(outcome), LOADING_LIMIT_MS);
    return () => clearTimeout(limit);
  }, [step, isLoading, hasShown]);

  function mayLoad(request: LoadRequest) {
    if (shouldLoad?.(request) === false) return false;
    if (FOR_ANOTHER_APP.test(request.url)) openLink(request.url);
    return LOADABLE.test(request.url);
  }

  function tryAgain() {
    setStart(address.current);
    setHasShown(false);
    setStep('requested');
  }

  if (step === 'failed') return <FailedState onRetry={tryAgain} />;
  return (
    <View style={styles.page}>
      <WebView
        {...view}
        url={start}
        shouldLoad={mayLoad}
        onAddressChange={(current) => {
          address.current = current;
          onAddressChange?.(current);
        }}
        onStep={(next) => setStep((now) => (now === 'failed' ? now : next))}
      />
      {!hasShown && (
        <View style={styles.loader}>
          <Spinner fill />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  loader: { position: 'absolute', inset: 0, backgroundColor: color.surface },
});
