/*
 * Presses a button over and over until the page shows a change, and counts how many requests for
 * its action went out. The cases cover checking in, taking a coupon and keeping a product.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { button, startApp } from './app.ts';

const app = await startApp();
after(() => app.close());

test('whoever presses on until the page shows that it is done has asked for it once', async (context) => {
  for (const [at, name, method] of [
    ['qorcheckin_checkin', '立即签到', 'qorcheckin_user.checkin'],
    ['qorcoupon_list', '领取', 'qorcoupon_item_web.get_coupon_item'],
    ['qorprod_detail', '收藏', 'qorstar_star_web.submit'],
  ]) {
    await context.test(name, async () => {
      const { page } = await app.visit(at);
      const sent: string[] = [];
      // Notes the action named in each request's address; a request without one leaves an empty
      // entry that matches no method.
      page.on('request', (request) => sent.push(new URL(request.url()).searchParams.get('action') ?? ''));
      const control = button(page, name).first();
      await control.waitFor();
      await control.evaluate(async (element: HTMLElement) => {
        // Label and text together, since a button may show that it is done by either; being
        // removed from the page ends the loop too.
        const words = () => `${element.ariaLabel} ${element.textContent}`;
        const first = words();
        const { port1, port2 } = new MessageChannel();
        // Between any two tasks of the page, as a finger may do on a busy phone.
        while (element.isConnected && words() === first) {
          element.click();
          await new Promise((resolve) => {
            port1.onmessage = resolve;
            port2.postMessage(null);
          });
        }
      });
      // Leaves time for a late second request, which would otherwise escape the count.
      await setTimeout(300);
      assert.equal(sent.filter((action) => action === method).length, 1);
      await page.context().close();
    });
  }
});
