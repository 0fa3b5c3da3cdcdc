import { SharedObject } from 'expo';

export { createVideoPlayer, useVideoPlayer, VideoView, type VideoContentFit, type VideoPlayer } from 'expo-video';

// A browser's player is made of Expo's core, which is evaluated only once something of it is used.
void SharedObject;
