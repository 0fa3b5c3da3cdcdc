/*
 * Builds three gallery samples of a sort toggle that differ only in value: the price field is
 * absent, plain, or marked with a leading minus.
 */
import { SortToggle } from '../../SortToggle';
import { sampleOf } from '../sampleOf';

const price = { label: '价格', field: 'data__price__float', color: '#ff6600' } as const;

export const sortToggle = sampleOf(SortToggle, {
  title: '排序开关',
  kind: 'Zorbelc180704',
  modes: {
    未排序: { ...price, value: ['-created'] },
    升序: { ...price, value: ['data__price__float', '-created'] },
    降序: { ...price, value: ['-data__price__float', '-created'] },
  },
});
