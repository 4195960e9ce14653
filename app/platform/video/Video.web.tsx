import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { attachSource } from './attachSource';
import type { VideoProps } from './videoProps';

const FILL = { position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' } as const;

// A pause or a failure that comes first rejects it; failures have an event of their own.
const play = (video: HTMLVideoElement) => void video.play().catch(() => {});

export function Video({ url, muted, paused, onLoad, onEnd, onFailure, ref }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  // Attaching a stream comes late, and cancels a `play()` that came before it.
  const [isAttached, setIsAttached] = useState(false);
  const fail = useEffectEvent(() => onFailure());

  useImperativeHandle(ref, () => ({
    replay: () => {
      if (!element.current) return;
      element.current.currentTime = 0;
      play(element.current);
    },
  }));

  useEffect(() => {
    if (element.current) return attachSource(element.current, url, () => fail());
  }, [url]);

  useEffect(() => {
    const video = element.current;
    if (!video || !isAttached || paused) return;
    play(video);
    return () => video.pause();
  }, [isAttached, paused]);

  return (
    <video
      ref={element}
      muted={muted}
      preload="auto"
      playsInline
      disablePictureInPicture
      style={FILL}
      onLoadStart={() => setIsAttached(true)}
      onCanPlay={() => onLoad()}
      onEnded={() => onEnd()}
      onError={() => onFailure()}
    />
  );
}
