import { forAll, listArgs, type Methods } from '../../methods/index.ts';
import { reviewTable } from './tables.ts';
import { withoutReplies } from './writeReview.ts';

export const methods: Methods = {
  // The table's own order stays oldest first, for the replies under a review.
  'qorreview_web.list': forAll(listArgs, ({ order_by, ...kwargs }, { generic }) =>
    generic.list(reviewTable, { ...kwargs, order_by: order_by?.length ? order_by : ['-created'] }, withoutReplies),
  ),
};
