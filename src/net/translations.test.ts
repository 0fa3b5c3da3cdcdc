/*
 * Looks texts up in a small table, including names that a plain object inherits and a bare lookup
 * would find.
 */
import { setGlobalLocals } from './globals';
import { setCtransData, translateNow } from './translations';

test('a text without a translation stays as it is, also one that every object has a field for', () => {
  // The language is set first because setCtransData stores it together with the table.
  setGlobalLocals('lang', 'en-us');
  setCtransData({ 新车: 'New cars' });
  expect(['新车', '二手车', 'constructor', 'toString'].map(translateNow)).toEqual([
    'New cars',
    '二手车',
    'constructor',
    'toString',
  ]);
});
