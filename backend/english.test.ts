import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import ts from 'typescript';
import { carTable } from './features/cars/tables.ts';
import { features } from './features/index.ts';
import { titleTable } from './features/invoices/tables.ts';
import { paymentCaptions } from './features/orders/kinds.ts';
import { gatherContent } from './gatherContent.ts';
import type { Table } from './records/index.ts';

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

/** What a source file of the app has where `pattern` has its group. */
function wordsIn(file: string, pattern: RegExp): string[] {
  const source = readFileSync(join(import.meta.dirname, '../src', file), 'utf8');
  const words = [...source.matchAll(pattern)].map(([, word]) => word);
  assert.ok(words.length > 0, `${file} has nothing like ${pattern}`);
  return words;
}

const captionsOf = (table: Table, name: string): string[] => {
  const field = table.fields[name];
  return 'choices' in field ? Object.values(field.choices) : [];
};

const documentRow = /\['\w+', '([^']+)'\]/g;
const kindsOfRecord = ['carList', 'storeList', 'staffList'].flatMap((name) =>
  wordsIn(`pages/staff/lists/${name}.ts`, /word: '([^']+)'/g),
);
const steps = ['取消', '申请', '发布'];

/**
 * A template has its English as it stands, blanks and all, or else once it is filled. Then it is listed here with all
 * that can come into its blanks.
 */
const fillings: Record<string, (string | string[])[]> = {
  '当前车辆${}': captionsOf(carTable, 'car_status').filter((caption) => caption !== '在售中'),
  '普通发票 - ${}': captionsOf(titleTable, 'type'),
  '请输入${}': [
    ...wordsIn('pages/identity/idCard.ts', documentRow),
    ...wordsIn('pages/identity/vehicleLicence.ts', documentRow),
    ...wordsIn('pages/identity/realName.store.ts', /label: '([^']+)'/g),
  ],
  '选择${}': wordsIn('pages/identity/idCard.ts', /\['\w+', '([^']+)', 'date'\]/g),
  '编辑${}': kindsOfRecord,
  '新建${}': kindsOfRecord,
  '${}管理': kindsOfRecord,
  '${}成功': steps,
  '${}失败！': steps,
  // Of a region's levels.
  '第${}列': ['1', '2', '3'],
  '${}（演示）': ['微信支付', '支付宝'],
  '请${}${}': ['选择', '填写'],
  '（${}奖励${}积分）': ['连续签到${}天'],
  '${}，请选择合同模板，在线填写并签署。': ['您的车辆已交付', '您的车辆已售出'],
  '${}，请支付${}${}元。': [
    ...['您的卖车申请已通过审核', '未查到您的转账'].map((why) => [why, '卖车服务费']),
    ...['已为您保留车辆', '未查到您的转账'].map((why) => [why, '购车定金']),
  ],
  '余额充值 ${} 元${}': ['', '（赠送 ${} 元）'].map((gift) => ['${}', gift]),
  // Cash on delivery is noted otherwise, and nothing is paid in parts any more.
  '付款成功（${}）': Object.values(paymentCaptions).filter((caption) => !/^(货到付款|分批支付)$/.test(caption)),
};

const sources = Object.keys(english).map((source) => source.replace(/\$\{\w+\}/g, '${}'));

/** A text, or all that a template can become. */
const filled = (text: string): string[] =>
  (fillings[text] ?? [[]]).map((words) => {
    const left = [words].flat();
    return text.replaceAll('${}', () => left.shift() ?? '${}');
  });

const withoutEnglish = (texts: string[]): string[] =>
  [...new Set(texts)]
    .filter((text) => /\p{Script=Han}/u.test(text) && !BINDING.test(text) && !exceptions.has(text))
    .flatMap(filled)
    .filter((text) => !Object.hasOwn(english, text) && !sources.includes(text));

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
