import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import ts from 'typescript';
import { features } from './features/index.ts';
import { gatherContent } from './gatherContent.ts';

const { english, tables } = gatherContent(features);

/** Sources whose texts no user reads, or that are the company's documents and samples. */
const leftOut = new RegExp(
  [
    ...[/\.test\./, /\.typecheck\./, /\.generated\./, /\/testing\//, /\/gallery\//, /\/zconsole\//, /\/DebugScreen/],
    ...[/\/webview\//, /\/map\/makeSourceHTML/, /\/TermsModal/, /\/transTerms/, /\/privacyPolicy/, /\/showcase\//],
  ]
    .map(({ source }) => source)
    .join('|'),
);

/** What is the same in every language, and what only a developer or the backend reads. */
const exceptions = new Set([
  ...['拉萨市', '拉萨市城关区青枫街道云杉路18号', '上海市', '北京市', '广州市', '杭州市', '北京', '市辖区', '高德地图'],
  ...['上海市市辖区松江区', '上海市松江区', '松江区', '美食', '中文', '新用户', '微信用户'],
  ...['收货人：${}\n手机号：${}\n所在地区：${}\n详细地址：${}', 'Norvane 开发平台 ${}'],
  ...[
    '字符串',
    '默认值',
    '测试',
    '${}收藏产品[${}]',
    '调试页面',
    '页面: ${}',
    'TTS 出现未知错误: ${}',
    '授权失败$ ${}',
  ],
  ...['网络错误: ', '网络请求错误 error:${}', '用户登录信息保存错误:', '应用启动失败: ${}'],
  // These are put together first, and then translated.
  ...['申请', '发布', '填写', '周', '${}分钟前', '${}小时前', '${}天前'],
]);

/** "View28:onClick:选择品牌:" binds a view to an action. */
const BINDING = /:\w+:/;

const sourcesIn = (folder: string): ts.SourceFile[] =>
  readdirSync(join(import.meta.dirname, folder), { recursive: true, encoding: 'utf8' })
    .map((name) => join(import.meta.dirname, folder, name))
    .filter((path) => /\.tsx?$/.test(path) && !leftOut.test(path))
    .map((path) => ts.createSourceFile(path, readFileSync(path, 'utf8'), ts.ScriptTarget.Latest, true));

function childrenOf(node: ts.Node): ts.Node[] {
  const children: ts.Node[] = [];
  node.forEachChild((child) => void children.push(child));
  return children;
}

const equalities = [ts.SyntaxKind.EqualsEqualsEqualsToken, ts.SyntaxKind.ExclamationEqualsEqualsToken];

/** Types, keys, comparisons, the log and errors name a text without showing it. */
function isOnlyNamed(node: ts.Node): boolean {
  const { parent } = node;
  if (ts.isTypeNode(node)) return true;
  if (ts.isCallExpression(node)) return /^console\.|^log$|^dispatch$/.test(node.expression.getText());
  if (ts.isNewExpression(node)) return node.expression.getText() === 'Error';
  if (!ts.isStringLiteralLike(node)) return false;
  return (
    (ts.isPropertyAssignment(parent) && parent.name === node) ||
    (ts.isBinaryExpression(parent) && equalities.includes(parent.operatorToken.kind))
  );
}

function textOf(node: ts.Node): string {
  if (ts.isStringLiteralLike(node)) return node.text;
  if (ts.isJsxText(node)) return node.text.trim();
  if (!ts.isTemplateExpression(node)) return '';
  return [node.head, ...node.templateSpans.map(({ literal }) => literal)].map(({ text }) => text).join('${}');
}

const textsIn = (node: ts.Node): string[] =>
  isOnlyNamed(node) ? [] : [textOf(node), ...childrenOf(node).flatMap(textsIn)].filter(Boolean);

const sources = Object.keys(english).map((source) => source.replace(/\$\{\w+\}/g, '${}'));

/** A template has its English if any text in the table fits it. */
function hasEnglish(text: string): boolean {
  if (Object.hasOwn(english, text)) return true;
  if (!text.includes('${}')) return false;
  const parts = text.split('${}').map((part) => part.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&'));
  const pattern = new RegExp(`^${parts.join('.+')}$`);
  return sources.some((source) => pattern.test(source));
}

const withoutEnglish = (texts: string[]): string[] =>
  [...new Set(texts)].filter(
    (text) => /\p{Script=Han}/u.test(text) && !BINDING.test(text) && !exceptions.has(text) && !hasEnglish(text),
  );

const namesOfActions = (node: ts.Node): string[] => [
  ...((ts.isMethodDeclaration(node) || ts.isPropertyAssignment(node) || ts.isShorthandPropertyAssignment(node)) &&
  !ts.isComputedPropertyName(node.name)
    ? [node.name.text]
    : []),
  ...childrenOf(node).flatMap(namesOfActions),
];

test('every text of the app has its English', () => {
  const app = sourcesIn('../src');
  const actions = new Set(app.flatMap(namesOfActions));
  assert.deepEqual(withoutEnglish(app.flatMap(textsIn).filter((text) => !actions.has(text))), []);
});

/** What the backend says no with. */
function refusalsIn(node: ts.Node): string[] {
  const isCall = ts.isCallExpression(node) || ts.isNewExpression(node);
  const isRefusal = isCall && /^(refuse|Refused)$/.test(node.expression.getText());
  return isRefusal ? textsIn(node) : childrenOf(node).flatMap(refusalsIn);
}

test('every refusal has its English', () => {
  assert.deepEqual(withoutEnglish(sourcesIn('.').flatMap(refusalsIn)), []);
});

/** The messages page shows a message's description in place of its name. */
const isMessageName = (node: ts.Node): boolean =>
  ts.isPropertyAssignment(node) &&
  node.name.getText() === 'name' &&
  node.parent.properties.some(({ name }) => name?.getText() === 'description');

const toldIn = (node: ts.Node): string[] =>
  isOnlyNamed(node) || isMessageName(node) ? [] : [textOf(node), ...childrenOf(node).flatMap(toldIn)].filter(Boolean);

/** What sends a message, or adds a line to a history. */
const TELLS = /\b(sendMessage|takeStep|changePoints|changeBalance|payBack)\(/;

test('whatever else the backend tells somebody has its English', () => {
  const told = sourcesIn('features')
    .filter(({ fileName, text }) => TELLS.test(text) && !/sample/i.test(fileName))
    .flatMap(toldIn);
  // A sentence may be put together of several texts.
  assert.deepEqual(
    withoutEnglish(told).filter((text) => !sources.some((source) => source.includes(text))),
    [],
  );
});

test('every field that a refusal may name, and every choice, has its English', () => {
  const fields = tables.flatMap((table) => Object.values(table.fields));
  const captions = fields.flatMap((field) => [
    field.caption ?? '',
    ...('choices' in field ? Object.values(field.choices) : []),
    ...('onDelete' in field && typeof field.onDelete === 'object' ? [field.onDelete.refuse] : []),
  ]);
  assert.deepEqual(withoutEnglish(captions), []);
});
