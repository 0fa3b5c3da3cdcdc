/** Where the fast key-value store keeps what concerns the app on this device. */
export const MMKV_KEYS_APP = {
  isAgreeAgreement: 'app:isAgreeAgreement',
  rootUrl: 'app:rootUrl',
  lang: 'app:lang',
  aliyunDeviceID: 'app:aliyunDeviceID',
  rejectGetLocation: 'app:rejectGetLocation',
  rejectAmapGetLocation: 'app:rejectAmapGetLocation',
  allowsLibrary: 'app:allowsLibrary',
} as const;

/** Where it keeps the device's registration and login; a login reset deletes all of these. */
export const MMKV_KEYS_LOGIN = {
  installation: 'login:installation',
  zstoreState: 'login:zstoreState',
} as const;

/** The entries of page storage that are the device's. Every other one is the person's, and goes when their login ends. */
export const DEVICE_STORAGE_KEYS: (keyof PageStorage)[] = ['city', 'position'];
