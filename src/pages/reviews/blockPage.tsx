import { definePage } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import { ReviewBlock } from '../common/reviews/reviewBlock';
import { reviewBlockStore, type ReviewBlockProps } from '../common/reviews/reviewBlock.store';
import { Page } from '../common/views';

/** Without a host the block needs something to scroll in. It has no header of its own. */
const BlockScreen = (props: ReviewBlockProps) => (
  <Page background={colors.white} header={{ hiddenHeader: true }}>
    <ReviewBlock {...props} />
  </Page>
);

export default definePage({
  slug: 'app_usedcar-qorreview_include',
  title: '用户评价',
  workflowStoreOptionsFactory: reviewBlockStore,
  Layout: BlockScreen,
});
