import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLORS } from '@/foundation/theme/colors';
import {
  fetchFramedPage,
  followedLink,
  type FramedPage,
  isWebAddress,
  sandboxOf,
} from './framedPage';
import type { WebViewProps } from './webViewProps';

/** Another address starts another history. */
export function WebView(props: WebViewProps) {
  return isWebAddress(props.url) ? <Browsing key={props.url} {...props} /> : <View />;
}

function Browsing({
  url,
  title,
  script,
  playsMedia,
  shouldLoad,
  onAddressChange,
  onLoadingChange,
  ref,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [history, setHistory] = useState([url]);
  const [shown, setShown] = useState<{ page: FramedPage; visit: number }>();
  const [hasLoaded, setHasLoaded] = useState(false);

  useImperativeHandle(ref, () => ({
    goBack: () => setHistory((pages) => (pages.length > 1 ? pages.slice(0, -1) : pages)),
    reload: () => setHistory((pages) => [...pages]),
  }));

  const mayLoad = (address: string) => shouldLoad?.({ url: address, isTopFrame: true }) ?? true;

  function endLoading() {
    setHasLoaded(true);
    onLoadingChange?.(false);
  }

  const begin = useEffectEvent((address: string) => {
    onLoadingChange?.(true);
    return fetchFramedPage(address, script);
  });

  const arrive = useEffectEvent((page: FramedPage) => {
    if (page.wasRedirected && !mayLoad(page.url)) return endLoading();
    setShown((before) => ({ page, visit: (before?.visit ?? 0) + 1 }));
    onAddressChange?.(page.url);
  });

  const hearPage = useEffectEvent(({ source, data }: MessageEvent) => {
    const link = source === frame.current?.contentWindow ? followedLink(data) : undefined;
    if (link && mayLoad(link) && isWebAddress(link)) setHistory((pages) => [...pages, link]);
  });

  useEffect(() => {
    const address = history.at(-1) ?? url;
    let isWanted = true;
    void begin(address).then((page) => isWanted && arrive(page));
    return () => {
      isWanted = false;
    };
  }, [history, url]);

  useEffect(() => {
    const listener = (event: MessageEvent) => hearPage(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <View style={styles.view}>
      {shown && (
        // A new frame for each page keeps the pages out of the browser's own history.
        <iframe
          key={shown.visit}
          ref={frame}
          title={title}
          src={shown.page.html === undefined ? shown.page.url : undefined}
          srcDoc={shown.page.html}
          sandbox={sandboxOf(shown.page)}
          allow={playsMedia ? 'autoplay *' : undefined}
          onLoad={endLoading}
          style={frameStyle}
        />
      )}
      {!hasLoaded && (
        <ActivityIndicator
          aria-label="Loading"
          color={COLORS.color1C1C1E}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const frameStyle = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;

const styles = StyleSheet.create({ view: { flex: 1, overflow: 'hidden' } });
