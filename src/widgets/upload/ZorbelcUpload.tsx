/*
 * Passes its props on to `ZorbelUploadContainer` under that component's names and wraps the
 * handlers, so that a plain answer such as a key or a percentage arrives as the `detail` of an
 * event with the dataset under `currentTarget`.
 */
import type { ReactNode } from 'react';
import type { Dataset, DatasetEvent } from '../../runtime/views/dataset';
import type { UploadData } from './sendFiles';
import { ZorbelUploadContainer } from './ZorbelUploadContainer';

interface UploadEvent<Detail> extends DatasetEvent {
  detail: Detail;
}

interface ZorbelcUploadProps {
  provider?: string;
  multiple?: boolean;
  /** As the container's `darurAccept` and `darurExtension`. */
  accept?: string;
  extension?: string;
  dataset?: Dataset;
  accessibilityLabel?: string;
  onChange?: (event: UploadEvent<string>) => void;
  onResponse?: (event: UploadEvent<UploadData>) => void;
  onResponseAll?: (event: UploadEvent<UploadData[]>) => void;
  onProgress?: (event: UploadEvent<number>) => void;
  children?: ReactNode;
}

/** The upload container for widgets, which get the answers as events that carry the dataset. */
export function ZorbelcUpload(props: ZorbelcUploadProps) {
  const { provider, multiple, accept, extension, dataset = {}, accessibilityLabel, children } = props;
  // A missing handler stays undefined instead of becoming a wrapper that does nothing. The tile's
  // uploads take a given `onChange` as the sign of a single picture and give up earlier uploads
  // for it.
  const eventFor = <Detail,>(handler?: (event: UploadEvent<Detail>) => void) =>
    handler && ((detail: Detail) => handler({ detail, currentTarget: { dataset } }));
  return (
    <ZorbelUploadContainer
      provider={provider}
      multiple={multiple}
      darurAccept={accept}
      darurExtension={extension}
      accessibilityLabel={accessibilityLabel}
      onChange={eventFor(props.onChange)}
      onResponse={eventFor(props.onResponse)}
      onResponseAll={eventFor(props.onResponseAll)}
      onProgress={eventFor(props.onProgress)}
    >
      {children}
    </ZorbelUploadContainer>
  );
}
