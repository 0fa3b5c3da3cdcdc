import { settingsLook } from '../common/views';

/** Of the pages that are cards of rows. */
export const look = { ...settingsLook, header: { systemBottomBarStyleType: 'translucent' } } as const;
