import { readFileSync } from 'node:fs';

/** What the app may ask a phone for. A package that adds to it in an update shows here, and not first in a store's review. */
const EXPECTED = [
  'ACCESS_BACKGROUND_LOCATION',
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_LOCATION_EXTRA_COMMANDS',
  'ACCESS_MEDIA_LOCATION',
  'ACCESS_NETWORK_STATE',
  'ACCESS_WIFI_STATE',
  'CAMERA',
  'CHANGE_NETWORK_STATE',
  'CHANGE_WIFI_STATE',
  'FOREGROUND_SERVICE',
  'FOREGROUND_SERVICE_LOCATION',
  'INTERNET',
  'MODIFY_AUDIO_SETTINGS',
  'OBSERVE_GRANT_REVOKE_PERMISSIONS',
  'POST_NOTIFICATIONS',
  'READ_EXTERNAL_STORAGE',
  'READ_MEDIA_AUDIO',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
  'READ_PHONE_STATE',
  'RECORD_AUDIO',
  'SYSTEM_ALERT_WINDOW',
  'VIBRATE',
  'WAKE_LOCK',
  'WRITE_EXTERNAL_STORAGE',
];

/** What a manifest asks for beyond the list ("+"), and what it lacks ("-"). */
export function comparePermissions(manifestFile) {
  const asked = [...readFileSync(manifestFile, 'utf8').matchAll(/<uses-permission[^>]*>/g)]
    .map(([element]) => element)
    .filter((element) => !element.includes('tools:node="remove"'))
    .map((element) => /android:name="(?:android\.permission\.)?([^"]+)"/.exec(element)?.[1] ?? element);
  return [
    ...asked.filter((name) => !EXPECTED.includes(name)).map((name) => `+ ${name}`),
    ...EXPECTED.filter((name) => !asked.includes(name)).map((name) => `- ${name}`),
  ];
}
