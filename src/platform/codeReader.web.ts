import { prepareZXingModule } from 'barcode-detector';
import { CameraView } from 'expo-camera';
import readerAddress from 'zxing-wasm/reader/zxing_reader.wasm';

/** Many browsers bring no reader of codes. Theirs would be fetched from a stranger's server if it didn't come from here. */
export async function prepareCodeReader(): Promise<boolean> {
  prepareZXingModule({ overrides: { locateFile: () => readerAddress } });
  return CameraView.isAvailableAsync();
}
