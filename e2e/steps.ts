import { resolve } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import type { FileChooser, Locator, Page } from 'playwright-core';

type Text = string | RegExp;
type Files = Parameters<FileChooser['setFiles']>[0];

/** The text on the screen that the user sees; screens beneath it stay in the page, but hidden. */
export const visible = (page: Page, text: Text) =>
  page
    .getByText(text, { exact: typeof text === 'string' })
    .filter({ visible: true })
    .first();

/** The buttons in sight whose text or label holds `name`. */
export const button = (page: Page, name: Text) => page.getByRole('button', { name }).filter({ visible: true });

export const field = (page: Page, placeholder: Text) => page.getByPlaceholder(placeholder).filter({ visible: true });

/** Waits for the alert or question that holds `text`, presses its button `choice` or else its last, and sees it go. */
export async function answer(page: Page, text: Text, choice?: string): Promise<void> {
  const dialog = page.locator('[aria-modal=true]').filter({ hasText: text, visible: true }).last();
  const chosen = dialog.getByRole('button', { name: choice, exact: true }).last();
  const pressed = await chosen.elementHandle();
  await chosen.click();
  await pressed!.waitForElementState('hidden');
}

const outcomes = { pay: '确认支付', cancel: '取消', fail: '支付失败' };

/** Plays the user's part in what stands in for WeChat and Alipay. */
export const pay = (page: Page, outcome: keyof typeof outcomes = 'pay') =>
  answer(page, '请选择支付结果', outcomes[outcome]);

const samplePicture = resolve(import.meta.dirname, '../assets/icon.png');

/** Taps what opens the device's picker, one tap after the other where a menu comes first, and picks the files there. */
export async function pickFile(page: Page, taps: Locator | Locator[], files: Files = samplePicture) {
  const [first, menuEntry] = [taps].flat();
  let isAnswered = false;
  const opened = page.waitForEvent('filechooser').finally(() => (isAnswered = true));
  const tapAll = async () => {
    await first.click();
    // A menu ignores taps while it slides in, and on a busy machine it can stand still halfway.
    while (menuEntry && !isAnswered) {
      await menuEntry.click({ timeout: 1000 }).catch(() => {});
      await Promise.race([opened, setTimeout(1000)]);
    }
  };
  const [chooser] = await Promise.all([opened, tapAll()]);
  await chooser.setFiles(files);
}

/** Scrolls down the list in the middle of the screen until `text` is drawn; a long list draws only the rows in view. */
export async function scrollTo(page: Page, text: Text): Promise<Locator> {
  const target = visible(page, text);
  await page.mouse.move(195, 500);
  for (let turn = 0; turn < 80; turn += 1) {
    if (
      await target.waitFor({ timeout: 250 }).then(
        () => true,
        () => false,
      )
    )
      break;
    await page.mouse.wheel(0, 300);
  }
  return target;
}
