import { getDocumentAsync } from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';

export type MediaType = 'images' | 'videos';

export interface MediaOptions {
  mediaTypes: MediaType[];
  /** Lets the user crop a picture, in this proportion if one is given. */
  allowsEditing?: boolean;
  aspect?: [number, number];
}

/** A file that a picker answered, with the picker's own record of it. */
export interface PickedAsset {
  asset: object;
  uri: string;
  name?: string | null;
}

const BEST_QUALITY = 1;

const toPicked = ({ assets }: ImagePicker.ImagePickerResult): PickedAsset[] =>
  (assets ?? []).map((asset) => ({ asset, uri: asset.uri, name: asset.fileName }));

const isUndetermined = ({ status }: ImagePicker.PermissionResponse) =>
  status === ImagePicker.PermissionStatus.UNDETERMINED;

/** Each picker answers an empty list when the user leaves it without a choice. */
export const filePickers = {
  /** Whether the system has never been asked for the pictures, or for the camera. */
  isLibraryUnasked: async () => isUndetermined(await ImagePicker.getMediaLibraryPermissionsAsync()),
  isCameraUnasked: async () => isUndetermined(await ImagePicker.getCameraPermissionsAsync()),
  requestCamera: async () => (await ImagePicker.requestCameraPermissionsAsync()).granted,

  /** `limit` is the most files that the user may select. Some pickers don't keep to it. */
  async pickFromLibrary(options: MediaOptions, limit: number): Promise<PickedAsset[]> {
    const picked = await ImagePicker.launchImageLibraryAsync({
      ...options,
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      quality: BEST_QUALITY,
    });
    return toPicked(picked).slice(0, limit);
  },

  takeWithCamera: async (options: MediaOptions, camera?: 'front' | 'back'): Promise<PickedAsset[]> =>
    toPicked(
      await ImagePicker.launchCameraAsync({
        ...options,
        cameraType: camera && ImagePicker.CameraType[camera],
        quality: BEST_QUALITY,
      }),
    ),

  async pickDocuments(types: string[], multiple: boolean): Promise<PickedAsset[]> {
    const { assets } = await getDocumentAsync({ type: types, multiple, copyToCacheDirectory: true, base64: false });
    return (assets ?? []).map((asset) => ({ asset, uri: asset.uri, name: asset.name }));
  },
};
