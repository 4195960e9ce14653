const isPlaylist = (url: string) => /\.m3u8($|[?#])/.test(url);

/** The browser plays HLS itself where it can; else a library does, in a download of its own. */
export function attachSource(video: HTMLVideoElement, url: string, onFailure: () => void) {
  let isDetached = false;
  let stopStream: (() => void) | undefined;

  async function stream() {
    const { default: Hls } = await import('hls.js');
    if (isDetached) return;
    if (!Hls.isSupported()) return onFailure();
    const hls = new Hls();
    stopStream = () => hls.destroy();
    hls.on(Hls.Events.ERROR, (_, { fatal }) => fatal && onFailure());
    hls.loadSource(url);
    hls.attachMedia(video);
  }

  const needsLibrary = isPlaylist(url) && !video.canPlayType('application/vnd.apple.mpegurl');
  if (needsLibrary) stream().catch(onFailure);
  else video.src = url;

  return function detach() {
    isDetached = true;
    stopStream?.();
    // Only this ends the download.
    video.removeAttribute('src');
    video.load();
  };
}
