import { useVideoPlayer, VideoView, type VideoPlayer, type VideoPlayerStatus } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoProps } from './videoProps';

function setMuted(player: VideoPlayer, muted: boolean) {
  player.muted = muted;
}

function selectSubtitles(player: VideoPlayer, language: string) {
  const track = player.availableSubtitleTracks.find((each) => each.language === language);
  if (track) player.subtitleTrack = track;
}

export function Video({
  url,
  muted,
  paused,
  subtitles,
  onLoad,
  onInterruption,
  onEnd,
  onFailure,
  ref,
}: VideoProps) {
  const player = useVideoPlayer(url, (created) => setMuted(created, muted));

  useImperativeHandle(ref, () => ({
    replay: () => {
      player.replay();
      player.play();
    },
  }));

  const handleStatus = useEffectEvent(({ status }: { status: VideoPlayerStatus }) => {
    if (status === 'readyToPlay') onLoad();
    if (status === 'error') onFailure();
  });
  // The player reports the pauses that we request too, a moment later.
  const isPausing = useRef(false);
  const handlePlaying = useEffectEvent(({ isPlaying }: { isPlaying: boolean }) => {
    if (isPlaying) return;
    const wasRequested = isPausing.current;
    isPausing.current = false;
    // It also stops to buffer, and may have resumed by now.
    const isStopped = !player.playing && player.status === 'readyToPlay';
    if (isStopped && !wasRequested) onInterruption?.();
  });
  const handleEnd = useEffectEvent(() => onEnd());

  useEffect(() => {
    const subscriptions = [
      player.addListener('statusChange', (change) => handleStatus(change)),
      player.addListener('playingChange', (change) => handlePlaying(change)),
      player.addListener('playToEnd', () => handleEnd()),
    ];
    // The player has been loading since it was made.
    handleStatus(player);
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [player]);

  useEffect(() => setMuted(player, muted), [player, muted]);

  useEffect(() => {
    if (!subtitles) return;
    const select = () => selectSubtitles(player, subtitles);
    const subscription = player.addListener('availableSubtitleTracksChange', select);
    select();
    return () => subscription.remove();
  }, [player, subtitles]);

  useEffect(() => {
    if (!paused) return player.play();
    isPausing.current = player.playing;
    player.pause();
  }, [player, paused]);

  return (
    <VideoView
      player={player}
      contentFit="contain"
      nativeControls={false}
      allowsPictureInPicture={false}
      allowsVideoFrameAnalysis={false}
      style={StyleSheet.absoluteFill}
    />
  );
}
