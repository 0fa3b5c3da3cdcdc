/*
 * Hurries through a purchase and a car booking, once by mouse and once by touch, without pauses of
 * its own between the taps. A tap that is lost leaves a later step waiting for something that
 * never comes, so reaching the last text is the proof. Each way has its own app, which its two
 * tests share.
 */
import { after, test } from 'node:test';
import type { Locator } from 'playwright-core';
import { button, field, MEMBER, startApp, visible } from './app.ts';
import { readCode } from './readCode.ts';

type Press = (control: Locator, options?: { position: { x: number; y: number } }) => Promise<void>;
/**
 * The keys become part of the tests' titles.
 */
const waysToPress: Record<string, Press> = {
  mouse: (control, options) => control.click(options),
  finger: (control, options) => control.tap(options),
};

/** Of the button that ends a choice: a finger that comes down again near its last place may not have seen what is new. */
const farFromOthers = { position: { x: 123, y: 24 } };

for (const [way, press] of Object.entries(waysToPress)) {
  // Nobody is sent two codes within a minute.
  const app = await startApp();
  // Registered for the whole file, so both apps stay up until all tests are over.
  after(() => app.close());

  test(`a ${way} that never waits gets from the agreement to a paid order, and each tap counts`, async () => {
    const { page } = await app.open('/', { isFirstStart: true });
    await press(visible(page, '同意并继续'));
    await press(visible(page, '车品商城'));
    await press(visible(page, '搜索关键词'));
    await field(page, '搜索产品').fill('充气泵');
    await press(button(page, '搜索'));
    await press(button(page, '充气泵').last());
    await press(button(page, '加入购物车'));

    await press(visible(page, '验证码登录'));
    await field(page, '请输入手机号').fill(MEMBER);
    await press(visible(page, '我已阅读并同意'));
    await press(visible(page, '发送验证码'));
    // The countdown shows that the code was sent; reading it sooner could find none.
    await visible(page, /^验证码\(\d+\)$/).waitFor();
    await field(page, '请输入验证码').fill(await readCode(app, MEMBER));
    await press(button(page, '验证码登录'));

    // The guest's first tap led to the login instead, so the goods still have to be added.
    await press(button(page, '加入购物车'));
    await press(button(page, '确定'), farFromOthers);
    await press(button(page, /^购物车/).first());
    await press(page.getByRole('checkbox', { name: /充气泵/ }).filter({ visible: true }));
    await press(button(page, '去结算'));
    // Filling needs no tap, so the field is pressed first to have this tap tried as well.
    await press(field(page, /^请输入$/));
    await field(page, /^请输入$/).fill('越野车');
    await press(button(page, '提交订单'));
    await press(visible(page, '余额支付'));
    await press(button(page, '立即支付'));
    await press(button(page, '确定'));
    await visible(page, '付款成功，点击确定查看订单详情').waitFor();
  });

  test(`the same ${way} gets through the filter to a car, and books it`, async () => {
    const { page } = await app.open('/', { as: MEMBER });
    await press(visible(page, '买车'));
    await press(visible(page, '筛选'));
    // Three choices in quick succession, each a tap that could be lost while the page still
    // answers the one before.
    for (const price of ['3-5万', '5-8万', '8-10万']) await press(visible(page, price));
    await press(visible(page, '查找车辆'));
    await press(page.getByRole('button').filter({ hasText: '万公里', visible: true }).first());
    await press(button(page, '立即订购'));
    await press(button(page, '确认预约'));
    // The offer to cancel appears in place of a message, and shows that the booking exists.
    await visible(page, '取消预约').waitFor();
  });
}
