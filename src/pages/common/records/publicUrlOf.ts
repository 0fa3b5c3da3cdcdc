import { settings } from '../../../config/settings';
import { qiniu } from '../../../runtime/filters';

/** A stored file's address under the default media root, whichever store the site's pictures are drawn from. */
export const publicUrlOf = (key: string): string => (key.startsWith('oss:') ? qiniu(key) : settings.mediaUrl + key);
