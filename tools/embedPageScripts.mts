/**
 * Writes the script that runs inside the app's web pages (src/webview/page) into the app as a text:
 *   node tools/embedPageScripts.mts
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import ts from 'typescript';

const project = resolve(import.meta.dirname, '..');
const folder = join(project, 'src/webview/page');

/** One text of a module and all that it imports; each becomes a function that runs when it is first asked for. */
function bundle(entry: string): string {
  const files = [join(folder, entry)];
  const parts: string[] = [];
  for (let index = 0; index < files.length; index += 1) {
    const { outputText } = ts.transpileModule(readFileSync(files[index], 'utf8'), {
      compilerOptions: { module: ts.ModuleKind.CommonJS, target: ts.ScriptTarget.ES2015, removeComments: true },
    });
    parts[index] = outputText.replace(/require\("(\.[^"]+)"\)/g, (_call, path: string) => {
      const file = `${join(dirname(files[index]), path)}.ts`;
      if (!files.includes(file)) files.push(file);
      return `load(${files.indexOf(file)})`;
    });
  }
  const modules = parts.map((code) => `function (exports) {\n${code}}`).join(',\n');
  return `(function () {
var modules = [${modules}], loaded = [];
function load(index) {
  if (!loaded[index]) modules[index]((loaded[index] = {}));
  return loaded[index];
}
load(0);
})();`;
}

/** A script element ends at the first "</script", also inside a text. */
const asText = (code: string) => JSON.stringify(code.replaceAll('</', '<\\/'));

export const generate = () => `/** Made by tools/embedPageScripts.mts from the other files of this folder. */
export const blocksFiles = {
  page_vykapp: ${asText(bundle('main.ts'))},
  page_vykapp_polyfill: ${asText(bundle('polyfill.ts'))},
};
`;

if (import.meta.main) writeFileSync(join(folder, 'scripts.generated.ts'), generate());
