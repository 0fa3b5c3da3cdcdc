/** A picture or a video as records keep it: the stored key, under the names by which pages ask for it. */
export const mediaItem = (key: string, width = 1200, height = 800) => ({
  type: 'image',
  name: key.slice(key.lastIndexOf('/') + 1),
  value: key,
  url: key,
  data: { file_path: key, key, mimeType: 'image/svg+xml', imageInfo: { width, height } },
});

/** The views in which a car is shown, the one for its card first. */
const views = ['front', 'side', 'rear', 'dashboard', 'seats', 'wheel'];

/** `design` tells series apart that share a body. */
export const carPictures = (body: string, paint: string, design: string, scene: number) =>
  views.map((view) => mediaItem(`car/${body}-${paint}-${view}-${design}-${scene}.svg`));
