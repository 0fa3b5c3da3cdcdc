/** What makes an upload container pick, crop and upload one picture of a person. */
export const avatarUpload = {
  provider: 'default',
  darurAccept: 'ImagePicker:Images',
  darurExtension: '*/*',
  darurAllowsEditing: true,
  vykappCount: 1,
  beforeModalTitle: '权限使用说明',
  beforeModalBody: '是否允许使用相机拍照上传图片？',
} as const;
