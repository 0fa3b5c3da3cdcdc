import { definePage } from '../../runtime/definePage';
import { adBlock } from './AdBlock';
import { AdsFrame } from './AdsFrame';

/** The ads of no group in particular. */
export default definePage({
  slug: 'app_usedcar-qorads_ads',
  ...adBlock,
  Layout: (props) => (
    <AdsFrame>
      <adBlock.Layout {...props} />
    </AdsFrame>
  ),
});
