import type { Page } from 'playwright-core';
import { button, visible } from '../steps.ts';

export const TABS = ['首页', '买车', '卖车', '收藏', '我的'] as const;

const tabOf = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).filter({ visible: true });

/** Taps these texts, one after the other. */
export async function tap(page: Page, ...texts: (string | RegExp)[]): Promise<void> {
  for (const text of texts) await visible(page, text).click();
}

export async function see(page: Page, ...texts: (string | RegExp)[]): Promise<void> {
  for (const text of texts) await visible(page, text).waitFor();
}

/** Taps the header's arrow, and sees its page go. */
export async function goBack(page: Page): Promise<void> {
  // A page that is still loading has an arrow of its own, so only the tap itself tells which one it met. It meets neither
  // if they change places just then.
  const tapped = await page.evaluateHandle(() => {
    const met: { arrow?: Element | null } = {};
    const look = ({ target }: Event) => (met.arrow = (target as Element).closest('[role=button]'));
    window.addEventListener('click', look, { capture: true });
    return met;
  });
  const arrow = button(page, /^返回$/).last();
  do await arrow.click();
  while (!(await tapped.evaluate((met) => Boolean(met.arrow))));
  await page.waitForFunction((met) => !met.arrow!.checkVisibility(), tapped);
}

/** The phone's own key, for a page without an arrow. */
export async function pressBackKey(page: Page): Promise<void> {
  const title = await page.title();
  await page.goBack();
  await page.waitForFunction((left) => document.title !== left, title);
}

/** Goes back through whatever lies above the tabs, and opens one. */
export async function openTab(page: Page, name: (typeof TABS)[number]): Promise<void> {
  const arrow = button(page, /^返回$/);
  // The account's and the promoter's centre have no arrow.
  const centre = visible(page, /^(更多功能|分销工具)$/);
  for (;;) {
    await tabOf(page, name).or(arrow).or(centre).first().waitFor();
    if (await tabOf(page, name).isVisible()) return tabOf(page, name).click();
    await ((await centre.isVisible()) ? pressBackKey(page) : goBack(page));
  }
}

/** Taps from a tab to a page. */
export async function goFrom(page: Page, tab: (typeof TABS)[number], ...texts: (string | RegExp)[]): Promise<void> {
  await openTab(page, tab);
  await tap(page, ...texts);
}

export async function chooseCity(page: Page, from: string, city: string): Promise<void> {
  await tap(page, from, '取消', city);
  await visible(page, `已选择${city}`).waitFor();
  await goBack(page);
  await visible(page, city).waitFor();
}
