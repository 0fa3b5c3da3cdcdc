import { Image } from 'expo-image';

/** Forgets the pictures that were kept for showing them again. A browser looks after its own. */
export async function clearPictureCache(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
}
