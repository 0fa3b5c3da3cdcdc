/*
 * Shows one agreement as rich text under its name. The store looks the record up; the title stays
 * empty until it is there, and a finished search without a record ends at the empty notice.
 */
import { definePage, type PageProps } from '../../runtime/definePage';
import { gap } from '../../runtime/looks';
import { DisplayRichtext } from '../../runtime/richText/DisplayRichtext';
import { BottomBar, Button, Card, EmptyNotice, Page, settingsLook } from '../common/views';
import { agreementDetailStore } from './agreements.store';

function AgreementDetailScreen({ state: { item, ready, hasFailed }, on, pm }: PageProps<typeof agreementDetailStore>) {
  // Handed to Page whatever the state, so the way back does not depend on an agreement having been
  // found.
  const bar = (
    <BottomBar>
      <Button caption="返回" height={32} onClick={on('View64:onClick:back:')} />
    </BottomBar>
  );
  return (
    <Page
      title={item?.data.name ?? ''}
      {...settingsLook}
      isReady={ready}
      hasFailed={hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={bar}
    >
      {item ? (
        <Card padding={gap.md}>
          <DisplayRichtext value={item.data.description} contentWidth={pm(280)} fontSize={pm(12)} />
        </Card>
      ) : (
        <EmptyNotice />
      )}
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorterms_detail',
  title: '协议详情',
  workflowStoreOptionsFactory: agreementDetailStore,
  Layout: AgreementDetailScreen,
});
