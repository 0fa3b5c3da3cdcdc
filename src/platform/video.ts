// A browser's player is made of Expo's core, which would otherwise be evaluated after it.
import 'expo-modules-core';

export { createVideoPlayer, useVideoPlayer, VideoView, type VideoContentFit, type VideoPlayer } from 'expo-video';
