import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import {
  fetchFramedPage,
  followedLink,
  type FramedPage,
  isWebAddress,
  sandboxOf,
} from './framedPage';
import { LOADING_LIMIT_MS, type WebViewProps } from './webViewProps';

export function WebView({
  url,
  title,
  script,
  playsMedia,
  shouldLoad,
  onAddressChange,
  onUnknownAddress,
  onStep,
  ref,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [history, setHistory] = useState([url]);
  const [shown, setShown] = useState<{ page: FramedPage; visit: number }>();
  const lastLoadedVisit = useRef(0);

  useImperativeHandle(ref, () => ({
    goBack: () => setHistory((pages) => (pages.length > 1 ? pages.slice(0, -1) : pages)),
  }));

  const mayLoad = (address: string) => shouldLoad?.({ url: address, isTopFrame: true }) ?? true;

  const begin = useEffectEvent((address: string, signal: AbortSignal) => {
    onStep('requested');
    const limit = AbortSignal.timeout(LOADING_LIMIT_MS);
    return fetchFramedPage(address, AbortSignal.any([signal, limit]), script);
  });

  const arrive = useEffectEvent((page: FramedPage) => {
    if (page.wasRedirected && !mayLoad(page.url)) return onStep('loaded');
    onStep('responding');
    setShown((before) => ({ page, visit: (before?.visit ?? 0) + 1 }));
    onAddressChange?.(page.url);
  });

  const fail = useEffectEvent((address: string) => {
    onAddressChange?.(address);
    onStep('failed');
  });

  const handleMessage = useEffectEvent(({ source, data }: MessageEvent) => {
    const link = source === frame.current?.contentWindow ? followedLink(data) : undefined;
    if (link && mayLoad(link) && isWebAddress(link)) setHistory((pages) => [...pages, link]);
  });

  useEffect(() => {
    const address = history.at(-1) ?? url;
    const request = new AbortController();
    void begin(address, request.signal).then(
      (page) => request.signal.aborted || arrive(page),
      () => request.signal.aborted || fail(address),
    );
    return () => request.abort();
  }, [history, url]);

  useEffect(() => {
    const listener = (event: MessageEvent) => handleMessage(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  function handleLoad({ page, visit }: { page: FramedPage; visit: number }) {
    if (page.html === undefined && visit === lastLoadedVisit.current) onUnknownAddress?.();
    lastLoadedVisit.current = visit;
    onStep('loaded');
  }

  if (!shown) return <></>;
  // A new frame for each page keeps the pages out of the browser's own history.
  return (
    <iframe
      key={shown.visit}
      ref={frame}
      title={title}
      src={shown.page.html === undefined ? shown.page.url : undefined}
      srcDoc={shown.page.html}
      sandbox={sandboxOf(shown.page)}
      allow={playsMedia ? 'autoplay *' : undefined}
      onLoad={() => handleLoad(shown)}
      style={frameStyle}
    />
  );
}

const frameStyle = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;
