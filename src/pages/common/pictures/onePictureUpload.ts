/** What makes an upload container pick and upload one picture from the album. */
export const onePictureUpload = {
  provider: 'default',
  multiple: false,
  vykappCount: 1,
  darurAccept: 'ImagePicker:Images',
  darurExtension: '*/*',
  beforeModalTitle: '权限使用说明',
  beforeModalBody: '是否允许使用相机拍照上传图片？',
} as const;
