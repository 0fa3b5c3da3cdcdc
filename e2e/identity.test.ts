/*
 * Runs one member through the messages that ask for documents, in a browser against a backend
 * prepared with a car to sell, an invoice title and a completed car order. Those records are made
 * before the page opens. The test then follows one message after another from the same list, so
 * each form has to be left again, by the back button or by itself, before the next message can be
 * found. The identity number read from the card in the first form is carried over to the last
 * verification.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { orderCarAndPay } from '../backend/features/carOrders/sampleOrders.ts';
import { completeCarOrder } from '../backend/features/carOrders/steps.ts';
import { carTable } from '../backend/features/cars/tables.ts';
import { saveTitle } from '../backend/features/invoices/sampleTitles.ts';
import { addSampleCar } from '../backend/features/selling/sampleSales.ts';
import { People } from '../backend/sample/people.ts';
import { answer, button, field, MEMBER, NEWCOMER, pickFile, scrollTo, startApp, visible } from './app.ts';

const app = await startApp();
after(() => app.close());

test('messages lead a member to forms that fill themselves, and through both verifications', async () => {
  const people = new People(app.backend);
  const { records, newcomer } = people;
  addSampleCar(people, newcomer, 3);
  saveTitle(people, newcomer, 'unit');
  const car = records.find(carTable, { car_status: 'key_1' })!;
  completeCarOrder(records, orderCarAndPay(people, newcomer, car.uuid, 500).id);

  const { page, problems } = await app.open('/app_usedcar-qoruser_message', { as: NEWCOMER });
  const follow = async (message: RegExp) => (await scrollTo(page, message)).click();
  // Looks at the inputs' value property, since text locators don't find what stands inside an
  // input.
  const filled = (value: string) =>
    page.waitForFunction(
      (text) => [...document.querySelectorAll('input')].some((input) => input.value === text),
      value,
    );
  const isBack = () => page.waitForURL(/qoruser_message/);

  await follow(/^上传身份证/);
  await pickFile(page, button(page, '上传正面'));
  await visible(page, '1990-03-18').waitFor();
  // Kept for the personal verification further down, which accepts this number after refusing
  // another.
  const idNumber = await field(page, '请输入身份证号').inputValue();
  // Typed between the two uploads, so that the check after the second one shows that reading the
  // back leaves a changed name alone.
  await field(page, '请输入姓名').fill('林小满');
  await pickFile(page, button(page, '上传背面'));
  await visible(page, '2029-05-20').waitFor();
  assert.equal(await field(page, '请输入姓名').inputValue(), '林小满');
  await button(page, '返回').click();

  await follow(/^上传行驶证/);
  for (const side of ['上传正面', '上传背面']) await pickFile(page, button(page, side));
  for (const read of ['2021-06-08', '1980kg']) await filled(read);
  await button(page, '返回').click();

  await follow(/营业执照/);
  await pickFile(page, button(page, '上传营业执照'));
  await filled('示例汽车服务有限公司');
  await button(page, '立即认证').click();
  await visible(page, '认证成功').waitFor();
  // No button is pressed here: the page returns to the messages by itself once the verification
  // has succeeded.
  await isBack();

  await follow(/^实名认证后/);
  await field(page, '请填写姓名').fill('林小满');
  await field(page, '请填写手机号').fill(MEMBER);
  await field(page, '请填写身份证号').fill('110105194912310021');
  await button(page, '立即认证').click();
  await answer(page, '身份证号有误');
  await field(page, '请填写身份证号').fill(idNumber);
  await button(page, '立即认证').click();
  await isBack();

  // The same message a second time: the page now reports the finished verification and goes back
  // without a form.
  await follow(/^实名认证后/);
  await visible(page, '您已实名认证').waitFor();
  await isBack();
  assert.deepEqual(problems, []);
});
