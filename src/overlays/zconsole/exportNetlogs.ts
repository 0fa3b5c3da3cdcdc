import { getNetlogs } from '../../net/netlog';
import { uploadFile } from '../../net/uploads';
import { createTextFile } from '../../platform/textFile';
import { handleCopy } from './format';

let isExporting = false;

/** Uploads the network list, whose secrets were masked as it was kept, and copies the file's address. */
export async function exportNetlogs(): Promise<void> {
  if (isExporting) return;
  isExporting = true;
  try {
    const text = JSON.stringify({ type: 'netlogs', items: getNetlogs() });
    const file = createTextFile(`${Date.now()}.txt`, text);
    try {
      const stored = await uploadFile({ uri: file.uri, type: 'text/plain', name: 'netlogs.txt' });
      if (stored?.data.url) await handleCopy(stored.data.url);
    } finally {
      file.remove();
    }
  } catch (error) {
    console.warn('exportNetlogs:error', error);
  } finally {
    isExporting = false;
  }
}
