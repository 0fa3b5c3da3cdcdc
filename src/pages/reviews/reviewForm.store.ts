/*
 * Runs the form for reviewing one order line. Loading goes in two steps: the line named by the
 * route comes first, then the criteria and tags for its product type. The user's text, scores,
 * tags and pictures gather in the state, and submit sends them in one call and then leaves the
 * page. Loading can run again while the form is half filled, so it has to respect what was
 * entered.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views';
import {
  existing,
  isGranted,
  loadState,
  newestOnly,
  onceUploaded,
  pageLoad,
  passesChecks,
  together,
  wait,
  write,
  type LoadState,
} from '../common/behaviours';
import { pictureActions, pictureFields, type PicturesState } from '../common/pictures';
import { recordOf, rowsOf, type DataRecord } from '../common/records';
import type { LineData, OrderLine, ReviewTag } from './records';

declare global {
  interface RouteParams {
    qorreview_create: { item_type: string; item_uuid: string };
  }
}

interface Criterion {
  name?: string;
}

interface ReviewFormState extends LoadState, PicturesState {
  /** The order line has come. */
  ready: boolean;
  /**
   * This score stands for the review as a whole, apart from the scores per criterion in items.
   */
  formData: { content: string; score: number };
  orderitem: OrderLine | null;
  items: (Criterion & { score: number })[];
  tags: ReviewTag[];
  /** In the order in which they were chosen. */
  tag_uuids: string[];
}

type ConfigReply = { review_config?: { items?: DataRecord<Criterion>[]; tags?: ReviewTag[] } };

const initialState: ReviewFormState = {
  ...loadState,
  ready: false,
  formData: { content: '', score: 5 },
  orderitem: null,
  images: [],
  items: [],
  tags: [],
  tag_uuids: [],
};

export const reviewFormStore = (vyk: PageProxy<'qorreview_create'>) =>
  defineStore(initialState, {
    ...pictureActions(vyk),

    ...pageLoad<ReviewFormState, 'loadOrderItem' | 'loadConfig'>(vyk, {
      flag: 'ready',
      async load({ dispatch }) {
        // Must finish first: loadConfig reads the product type from the stored order line, and
        // would otherwise ask with undefined.
        await dispatch('loadOrderItem');
        // A review needs no criteria.
        await together(dispatch('loadConfig'));
      },
    }),

    async loadOrderItem({ commit }) {
      const { item_type, item_uuid } = vyk.query;
      const line = recordOf<LineData>(await vyk.app.run('qorreview_web.get_toreview_item', { item_type, item_uuid }));
      commit('setState', { 'state.orderitem': existing(line) });
    },

    loadConfig: newestOnly(async (store: StoreContext<ReviewFormState>) => {
      const item_type = store.state.orderitem?.data.product_type;
      const reply = await vyk.app.run<ConfigReply>('qorreview_web.get_tag_andi_tem', { item_type });
      // A refused reply ends here and leaves the former criteria and tags in place.
      if (!isGranted(vyk, reply, '操作错误(action145)')) return;
      // Picking a photo leaves the app, and the return must not undo the scores.
      const scoreOf = ({ name }: Criterion) => store.state.items.find((item) => item.name === name)?.score ?? 5;
      // Scores are matched by name, not by position: a criterion already set to 3 keeps its 3
      // after a reload, and one not seen before starts at 5. The lists are wrapped as objects
      // because rowsOf takes a whole reply.
      const criteria = rowsOf({ objects: reply.review_config?.items });
      store.commit('setState', {
        'state.items': criteria.map(({ data }) => ({ ...data, score: scoreOf(data) })),
        'state.tags': rowsOf({ objects: reply.review_config?.tags }),
      });
    }),

    onNameChange({ commit }, { data }: BoundEvent<object, InputEvent>) {
      commit('setState', { 'state.formData.content': data.detail.value || '' });
    },

    // The context carries the criterion's index and data the stars, so 4 stars on the second
    // criterion write 4 to state.items[1].score.
    score({ commitAt }, { context, data }: BoundEvent<{ eventData: number }, number>) {
      commitAt(`state.items[${context.eventData}].score`, data);
    },

    // Switches a tag on or off by its uuid. With a and b chosen, tapping a leaves b; tapping a
    // again gives b, a, since a tag always joins at the end.
    clickTag({ state: { tag_uuids }, commit }, { context: { eventData: tag } }: BoundEvent<{ eventData: ReviewTag }>) {
      const others = tag_uuids.filter((uuid) => uuid !== tag.uuid);
      commit('setState', { 'state.tag_uuids': tag_uuids.includes(tag.uuid) ? others : [...others, tag.uuid] });
    },

    submit: onceUploaded(vyk, async ({ state }: StoreContext<ReviewFormState>) => {
      const { formData, orderitem, tag_uuids, items } = state;
      // Without an order line there is nothing to attach the review to, so submit stops without
      // sending. Missing text stops it as well.
      if (!orderitem || !passesChecks(vyk, [[formData.content, '请先填写评价']])) return;
      const { image, images } = pictureFields(state, 'blank.png');
      await write(vyk, {
        // The type comes from the route but the uuid from the loaded line. score_data holds the
        // criteria as loaded, each with its score added.
        send: () =>
          vyk.app.run('qorreview_web.submit_comment', {
            name: formData.content,
            image,
            score: formData.score,
            images,
            item_type: vyk.query.item_type,
            item_uuid: orderitem.uuid,
            tag_uuids,
            score_data: items,
          }),
        fallback: '发布失败',
        success: '评价成功',
        // The page stays open for one more second after the success before it goes back.
        async next() {
          await wait(1000);
          vyk.navigateBack();
        },
      });
    }),
  });

export type ReviewFormProps = PageProps<typeof reviewFormStore>;
