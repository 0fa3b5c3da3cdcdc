import type { Permission, Rationale } from 'react-native';
import { requestAndroidPermission as request } from '../platform/permissions';

const names = `
READ_CALENDAR WRITE_CALENDAR CAMERA READ_CONTACTS WRITE_CONTACTS GET_ACCOUNTS ACCESS_BACKGROUND_LOCATION
ACCESS_FINE_LOCATION ACCESS_COARSE_LOCATION RECORD_AUDIO READ_PHONE_STATE CALL_PHONE READ_CALL_LOG WRITE_CALL_LOG
USE_SIP PROCESS_OUTGOING_CALLS BODY_SENSORS BODY_SENSORS_BACKGROUND SEND_SMS RECEIVE_SMS READ_SMS RECEIVE_WAP_PUSH
RECEIVE_MMS READ_EXTERNAL_STORAGE READ_MEDIA_IMAGES READ_MEDIA_VIDEO READ_MEDIA_AUDIO WRITE_EXTERNAL_STORAGE
BLUETOOTH_CONNECT BLUETOOTH_SCAN BLUETOOTH_ADVERTISE ACCESS_MEDIA_LOCATION ACCEPT_HANDOVER ACTIVITY_RECOGNITION
ANSWER_PHONE_CALLS READ_PHONE_NUMBERS UWB_RANGING POST_NOTIFICATIONS NEARBY_WIFI_DEVICES`;

const permitted = new Set([
  ...names
    .trim()
    .split(/\s+/)
    .map((name) => `android.permission.${name}`),
  ...['ADD_VOICEMAIL', 'READ_VOICEMAIL', 'WRITE_VOICEMAIL'].map((name) => `com.android.voicemail.permission.${name}`),
]);

/** Asks the user for one of the permissions that web pages may want. */
export async function requestAndroidPermission({ permission, options }: { permission: string; options?: Rationale }) {
  if (!permitted.has(permission)) throw new Error('无效的权限');
  return { granted: await request(permission as Permission, options) };
}
