/*
 * Types the mall's configuration and names its method; data and its fields may be missing.
 */
import type { ProductConfig } from '../common/products/product';
import type { MediaItem } from '../common/records';

export interface MallConfig {
  data?: ProductConfig['data'] & { vykapp_images?: MediaItem[] | null; is_search_image?: boolean };
}

export const MALL_CONFIG = 'qorprod_config.get';
