import { MMKV_KEYS_APP } from '../../config/keys';
import { own } from '../../config/own';
import type { LocalFile } from '../../net/uploads';
import { MMKVS } from '../../platform/fastStore';
import { filePickers, type MediaOptions, type MediaType, type PickedAsset } from '../../platform/filePickers';
import type { ShowActionSheet } from '../../runtime/navigate';
import { showModal } from '../../runtime/showModal';
import { showToast } from '../../runtime/toasts';

export interface PickedFile extends LocalFile {
  /** The picker's own record of the file. */
  asset: object;
}

/** Told when the user refuses what a picker needs. */
export interface UploadError {
  status: 'error';
  message_type: string;
  message: string;
}

export interface PickOptions {
  /** What a press picks from, such as "Camera:Videos"; a name that is not known picks nothing. */
  darurAccept?: string;
  /** The types that the document picker offers, joined by ",". */
  darurExtension?: string;
  darurAllowsEditing?: boolean;
  darurAllowsEditingAspect?: [number, number];
  darurCameraType?: 'front' | 'back';
  multiple?: boolean;
  /** The most files that can be selected at once. */
  vykappCount?: number;
  beforeModalTitle?: string;
  beforeModalBody?: string;
  beforeModalStyleType?: string;
  onError?: (error: UploadError) => void;
  /** The page's own `showModal`, so that its questions go with it. */
  ask?: typeof showModal;
}

const mediaTypes: Record<string, MediaType[]> = {
  Images: ['images'],
  Videos: ['videos'],
  All: ['images', 'videos'],
};

const sheetTexts: Record<string, string[]> = {
  Images: ['拍照', '从手机相册选择', '取消'],
  Videos: ['拍视频', '从手机视频选择', '取消'],
};

const refuse = ({ onError }: PickOptions, message_type: string, message: string) =>
  onError?.({ status: 'error', message_type, message: `${message}(${message_type})` });

/** Says why before the system asks for the first time. */
async function explain(options: PickOptions, question: string): Promise<boolean> {
  const { beforeModalTitle, beforeModalBody, beforeModalStyleType, ask = showModal } = options;
  const { confirm } = await ask({
    title: beforeModalTitle || '权限使用说明',
    content: beforeModalBody || question,
    cancelText: '取消',
    confirmText: '允许',
    styleType: beforeModalStyleType || 'wechat',
  });
  return confirm;
}

const mediaOptions = (types: MediaType[], options: PickOptions): MediaOptions => ({
  mediaTypes: types,
  allowsEditing: Boolean(options.darurAllowsEditing),
  aspect: options.darurAllowsEditing ? options.darurAllowsEditingAspect : undefined,
});

/** Older systems never ask for the pictures that a user picks, so that the yes is remembered here. */
async function mayUseLibrary(options: PickOptions): Promise<boolean> {
  if (MMKVS.getString(MMKV_KEYS_APP.allowsLibrary) === 'true' || !(await filePickers.isLibraryUnasked())) return true;
  const isAllowed = await explain(options, '是否允许使用相册上传图片？');
  if (isAllowed) MMKVS.set(MMKV_KEYS_APP.allowsLibrary, 'true');
  return isAllowed;
}

async function pickFromLibrary(types: MediaType[], options: PickOptions): Promise<PickedAsset[]> {
  if (!(await mayUseLibrary(options))) {
    refuse(options, 'modalCancel', '请授权使用相册上传图片');
    return [];
  }
  try {
    const limit = options.multiple ? (options.vykappCount ?? 1) : 1;
    return await filePickers.pickFromLibrary(mediaOptions(types, options), limit);
  } catch (error) {
    console.warn('pickFromLibrary:error', error);
    showToast({ title: 'App 访问相册失败' });
    return [];
  }
}

async function takeWithCamera(types: MediaType[], options: PickOptions): Promise<PickedAsset[]> {
  if ((await filePickers.isCameraUnasked()) && !(await explain(options, '是否允许使用相机拍照上传图片？'))) {
    refuse(options, 'modalCancel', '请授权使用相机拍照上传图片');
    return [];
  }
  if (!(await filePickers.requestCamera())) {
    const message = '请在系统设置允许访问相机';
    showToast({ title: message });
    refuse(options, 'requestCameraPermissionsAsyncFail', message);
    return [];
  }
  return filePickers.takeWithCamera(mediaOptions(types, options), options.darurCameraType);
}

async function pickEither(media: string, options: PickOptions, show: ShowActionSheet): Promise<PickedAsset[]> {
  const texts = sheetTexts[media];
  if (!texts) return [];
  const index = await new Promise<number | undefined>((resolve) =>
    show({ options: texts, cancelButtonIndex: texts.length - 1 }, resolve),
  );
  if (index === 0) return takeWithCamera(mediaTypes[media], options);
  return index === 1 ? pickFromLibrary(mediaTypes[media], options) : [];
}

async function pickAssets(options: PickOptions, show: ShowActionSheet): Promise<PickedAsset[]> {
  const [source, media = ''] = (options.darurAccept || 'ImagePicker:Images').split(':');
  const types = own(mediaTypes, media);
  if (source === 'DocumentPicker' && !media) {
    return filePickers.pickDocuments((options.darurExtension || '*/*').split(','), Boolean(options.multiple));
  }
  if (!types) return [];
  switch (source) {
    case 'ImagePicker':
      return pickFromLibrary(types, options);
    case 'Camera':
      return takeWithCamera(types, options);
    case 'ActionSheet':
      return pickEither(media, options, show);
    default:
      return [];
  }
}

/** Lets the user pick what one press of an upload area is for; nothing picked is an empty list. */
export async function pickFiles(options: PickOptions, show: ShowActionSheet): Promise<PickedFile[]> {
  const assets = await pickAssets(options, show);
  return assets.map(({ asset, uri, name }) => ({
    asset,
    uri,
    name: name || uri.split('/').pop() || 'image.jpg',
    // Whatever the file holds: its store tells by the contents.
    type: 'application/octet-stream',
  }));
}
