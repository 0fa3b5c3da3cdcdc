import { makeRecords, openPage, pagesOf } from '../common/testing';
import { reviewFormStore } from './reviewForm.store';
import { reviewListStore } from './reviewList.store';

const text = { detail: { value: '不错' } };

test('the form keeps the criteria’s scores through a later show, and sends the loaded line', async () => {
  const page = openPage(reviewFormStore, {
    query: { item_type: 'qororder_orderitem', item_uuid: 'asked' },
    replies: {
      'qorreview_web.get_toreview_item': { object: { uuid: 'loaded', data: { product_type: 'product' } } },
      'qorreview_web.get_tag_andi_tem': { review_config: { items: [{ data: { name: '质量', score: 1 } }] } },
      'qorreview_web.submit_comment': { status: 'error' },
    },
  });
  await page.show();
  await page.fire('score', 0, 2);
  await page.show();
  await page.fire('onNameChange', undefined, text);
  await page.fire('submit');
  expect(page.kwargsOf('qorreview_web.submit_comment')).toMatchObject([
    { name: '不错', image: 'blank.png', images: [], item_uuid: 'loaded', score_data: [{ name: '质量', score: 2 }] },
  ]);
  expect(page.said).toEqual(['提示: 发布失败']);
});

test('without a line the form sends nothing', async () => {
  const page = openPage(reviewFormStore);
  await page.fire('onNameChange', undefined, text);
  await page.fire('submit');
  expect(page.kwargsOf('qorreview_web.submit_comment')).toEqual([]);
});

test('a tab clears the tag; neither they nor a later show load the counts again', async () => {
  const page = openPage(reviewListStore, {
    query: { product_uuid: 'p', data__store_uuid: '' },
    replies: { 'qorreview_web.list': pagesOf(makeRecords(2)), 'qorreview_web.get_review_count': {} },
  });
  await page.show();
  await page.fire('clickTag', { uuid: 'tag' });
  await page.fire('handleChangeTab', 'is_images');
  await page.fire('handleChangeTab', 'bad');
  await page.show();
  const all = { data__product_uuid: 'p', data__tag_uuids__inone: null };
  expect(page.kwargsOf('qorreview_web.list').map(({ filters }) => filters)).toEqual([
    all,
    { ...all, data__tag_uuids__inone: 'tag' },
    { ...all, data__is_images: true },
    { ...all, data__score_type: 'bad' },
  ]);
  expect(page.kwargsOf('qorreview_web.get_review_count')).toEqual([{ filters: { data__product_uuid: 'p' } }]);
});
