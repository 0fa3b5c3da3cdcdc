/*
 * Shows the ad block as a page of its own, reusing adBlock's definition inside AdsFrame.
 */
import { definePage } from '../../runtime/definePage';
import { adBlock } from './AdBlock';
import { AdsFrame } from './AdsFrame';

/** The ads of no group in particular. */
export default definePage({
  slug: 'app_usedcar-qorads_ads',
  title: '广告页',
  headerTextStyle: 'white',
  ...adBlock,
  // Has to follow the spread, which would otherwise overwrite it.
  Layout: (props) => (
    <AdsFrame>
      <adBlock.Layout {...props} />
    </AdsFrame>
  ),
});
