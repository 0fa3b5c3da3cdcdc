import type { Fix } from '../platform/location';
import { Api } from './api';

type Point = [latitude: number, longitude: number];

const isPoint = (value: unknown): value is Point =>
  Array.isArray(value) && value.length === 2 && value.every((part) => Number.isFinite(Number(part)));

/** The device's position as Chinese maps count it; where the backend can't tell, the point as it was. */
export async function translateLocationToGcj02(point: Point): Promise<Point> {
  const { data } = await Api.fetch('post/ptools_lbs/translate', { locations: point, type: 1 });
  const { status, object: translated } = data;
  const isTranslated = status === 'success' && isPoint(translated);
  console.log('translateLocation', isTranslated ? 'translated' : 'kept');
  return isTranslated ? [Number(translated[0]), Number(translated[1])] : point;
}

/** The same fix with its coordinates on Chinese maps. */
export async function translateFix(fix: Fix): Promise<Fix> {
  const [latitude, longitude] = await translateLocationToGcj02([fix.coords.latitude, fix.coords.longitude]);
  return { ...fix, coords: { ...fix.coords, latitude, longitude } };
}

export interface NotifyOption {
  notify_url?: string;
  [field: string]: unknown;
}

/** Which addresses want a task's positions; the newest option of an address counts. */
const notifyOptions = new Map<string, Map<string, NotifyOption>>();

export function addNotify(task: string, option?: NotifyOption): void {
  if (!option?.notify_url) return;
  const options = notifyOptions.get(task) ?? new Map<string, NotifyOption>();
  notifyOptions.set(task, options.set(option.notify_url, option));
  console.log('task:addNotify', task, option.notify_url);
}

export const removeNotifies = (task: string): void => void notifyOptions.delete(task);

/** Tells each address; one that can't be reached doesn't keep the others from being told. */
export async function doNotify(task: string, response: { locations?: Fix[] }): Promise<void> {
  const options = [...(notifyOptions.get(task)?.values() ?? [])];
  if (options.length === 0) return;
  const locations: Fix[] = [];
  for (const fix of response.locations ?? []) locations.push(await translateFix(fix));
  const told = response.locations ? { ...response, locations } : response;
  for (const option of options) {
    console.log('task:doNotify', task, option.notify_url);
    try {
      const reply = await fetch(option.notify_url!, {
        method: 'POST',
        body: JSON.stringify({ option, response: told }),
      });
      console.log('task:fetchResponse:text', (await reply.text()).slice(0, 200));
    } catch (error) {
      console.warn('task:fetchResponse:error', error);
    }
  }
}
