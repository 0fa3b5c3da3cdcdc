import { z } from 'zod';

const optional = z.string().nullish();

/** A picture or a video, with its file's key under `value`. Whatever else is sent with it is dropped. */
export const picture = z.object({
  value: z.string(),
  type: optional,
  name: optional,
  url: optional,
  /** The key of a video's still. */
  poster: optional,
  /** What the upload has told of the file. */
  data: z
    .object({
      key: optional,
      file_path: optional,
      name: optional,
      url: optional,
      mimeType: optional,
      hash: optional,
      size: z.number().nullish(),
      imageInfo: z.object({ width: z.number(), height: z.number() }).nullish(),
    })
    .nullish(),
});

export type Picture = z.output<typeof picture>;
