import type { Page } from 'playwright-core';
import { eventually } from '../eventually.ts';
import { button } from '../steps.ts';
import { goFrom, openTab } from './moving.ts';

export interface Standing {
  balance: string;
  points: number;
  /** The badges of unpaid orders, of those to be shipped and of those on their way. */
  orders: [toPay: number, toShip: number, toReceive: number];
}

/** The figure that stands before a tile's caption; "" without one. */
async function figureOf(page: Page, caption: string): Promise<string> {
  const text = await button(page, new RegExp(`^[\\d.]*\\s*${caption}$`)).innerText();
  return text.replace(caption, '').trim();
}

const badges = (page: Page) =>
  Promise.all(['待付款', '待发货', '待收货'].map(async (caption) => Number(await figureOf(page, caption))));

/** Goes to "我的" and on to the account centre, where it ends, and reads their figures. */
export async function seeStanding(page: Page, { balance, points, orders }: Standing): Promise<void> {
  await openTab(page, '我的');
  await eventually(() => badges(page), orders);
  await goFrom(page, '首页', '个人中心');
  await eventually(
    async () => ({
      balance: await figureOf(page, '余额'),
      points: Number(await figureOf(page, '积分')),
      orders: await badges(page),
    }),
    { balance, points, orders },
  );
}
