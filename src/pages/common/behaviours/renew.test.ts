/*
 * Checks, field by field, which value wins when a form is loaded again: the shown one where it
 * differs from the previous load, the new one elsewhere. `openForm` builds the starting point, a
 * store whose `loaded.form` still holds `car` while `form` carries the edits.
 */
import { openStore } from '../testing/testStore';
import { defineStore } from '../../../runtime/store';
import { renew } from './renew';

const car = { name: '', photos: ['a'], owner: { mobile: '1', city: '拉萨' }, plate: null as string | null };

function openForm(shown: Partial<typeof car>) {
  const store = openStore(() => defineStore({ form: car, loaded: { form: car }, other: 1 }, {}), {});
  store.commit('setState', { 'state.form': { ...car, ...shown } });
  return store;
}

test.each([
  ['nothing', {}, { ...car, name: '甲' }, { ...car, name: '甲' }],
  ['a text', { name: '乙' }, { ...car, name: '甲', plate: '藏A' }, { ...car, name: '乙', plate: '藏A' }],
  ['a text that was emptied', { plate: '' }, { ...car, plate: '藏A' }, { ...car, plate: '' }],
  ['a list', { photos: [] }, { ...car, photos: ['a', 'b'] }, { ...car, photos: [] }],
  [
    'a field within a record',
    { owner: { mobile: '2', city: '拉萨' } },
    { ...car, owner: { mobile: '3', city: '日喀则' } },
    { ...car, owner: { mobile: '2', city: '日喀则' } },
  ],
])('with %s changed, a load renews the rest', (_name, shown, anew, expected) => {
  const store = openForm(shown);
  renew(store, { form: anew });
  expect(store.state.form).toEqual(expected);
  // The first call has moved `loaded` on to `anew`. An edit must still count as one against that:
  // 乙 differs from the loaded 甲, so it stays.
  renew(store, { form: anew });
  expect(store.state.form).toEqual(expected);
});

test('what a save has sent is renewed by the next load', () => {
  const store = openForm({ name: ' 甲 ' });
  // Now ' 甲 ' equals its loaded counterpart and no longer counts as an edit, so the trimmed '甲'
  // replaces it.
  store.commit('setState', { 'state.loaded.form': store.state.form });
  renew(store, { form: { ...car, name: '甲' } });
  expect(store.state).toMatchObject({ form: { name: '甲' }, other: 1 });
});
