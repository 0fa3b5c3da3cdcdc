import { View } from 'react-native';
import { ComNavBar } from '../../runtime/ComNavBar';
import { definePage, type PageProps } from '../../runtime/definePage';
import type { Pm } from '../../runtime/scale';
import { GridView, NativeButton, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { AccentTabs } from '../common/views/AccentTabs';
import { CarRow } from '../common/cars/CarRow';
import { Icon } from '../common/views/Icon';
import { EmptyNotice, Waiting } from '../common/views';
import { favouritesStore, type FavouritesPageState } from './favourites.store';

type Props = PageProps<FavouritesPageState, ReturnType<typeof createStyles>>;

const ACCENT = '#ff6600';
const FAILED = '加载失败，请下拉重试';

const createStyles = (pm: Pm) => ({
  page: { flex: 1, backgroundColor: '#fff' } as const,
  list: { flex: 1, backgroundColor: '#f5f6f8' },
  heart: { padding: pm(8), margin: pm(-8) },
  notice: { paddingVertical: pm(50), fontSize: pm(13), color: '#999', textAlign: 'center' } as const,
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: pm(36),
    marginTop: pm(10),
    paddingHorizontal: pm(12),
  } as const,
  title: { fontSize: pm(15), fontWeight: 'bold', color: '#1c1c1e' } as const,
  more: { flexDirection: 'row', alignItems: 'center', gap: pm(3), height: pm(36) } as const,
  moreText: { fontSize: pm(12), color: '#999' },
  end: { height: pm(70) },
  compare: {
    position: 'absolute',
    bottom: pm(16),
    alignSelf: 'center',
    height: pm(38),
    paddingHorizontal: pm(26),
    borderRadius: pm(19),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ACCENT,
    boxShadow: '0 4px 14px rgba(255, 102, 0, 0.35)',
  } as const,
  compareText: { fontSize: pm(14), fontWeight: 'bold', color: '#fff' } as const,
});

function Recommendations({ state: { carItem, isCarMore }, styles, on, t, pm }: Props) {
  return (
    <>
      <View style={styles.heading}>
        <ZorbelcText accessibilityRole="header" style={styles.title}>
          {t('为您推荐')}
        </ZorbelcText>
        <ZorbelcView viewStyle={styles.more} onClick={on('View30:onClick:topage:', { eventData: 'page2' })}>
          <ZorbelcText style={styles.moreText}>{t('查看更多')}</ZorbelcText>
          <Icon name="right" size={pm(9)} color="#999" />
        </ZorbelcView>
      </View>
      {carItem?.map((car) => (
        <CarRow
          key={car.id}
          car={car}
          onClick={on('View34:onClick:topage:', { eventData: 'car_detail', eventData2: car.uuid })}
        />
      ))}
      {!carItem && !isCarMore && <Waiting />}
      {carItem?.length === 0 && <EmptyNotice picture="car" text="暂时没有符合的车源" />}
      {!carItem && isCarMore && <EmptyNotice picture="car" text={FAILED} />}
      <View style={styles.end} />
    </>
  );
}

function Layout(props: Props) {
  const { state, styles, on, t, pm } = props;
  const { collectData, isCar } = state;
  return (
    <View style={styles.page}>
      <ComNavBar title="我的收藏" theme="default" statusBarBackgroundColor="#ffffff" headerBackgroundColor="#ffffff" />
      {state.isReady ? (
        <>
          <GridView
            data={collectData}
            renderItem={({ item }) => (
              <CarRow
                car={item.data.car_info_uuid__toone}
                hasStatus
                after={
                  <ZorbelcView
                    viewStyle={styles.heart}
                    accessibilityLabel={t('取消收藏')}
                    onClick={on('View70:onClick:取消收藏:', { eventData: item })}
                  >
                    <Icon name="heart" size={pm(18)} color="#f44336" isFilled />
                  </ZorbelcView>
                }
              />
            )}
            estimatedItemSize={pm(107)}
            refresherEnabled
            refresherTriggered={state.refresherTriggered}
            onRefresherRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
            style={styles.list}
            header={
              <AccentTabs
                tabs={state.tab}
                value={state.formData.data__car_status}
                onChange={on('VykappCloud1:input:获取用户收藏信息:formData.data__car_status')}
              />
            }
            empty={
              collectData || isCar ? (
                <ZorbelcText style={styles.notice}>{t(collectData ? '您还未收藏心仪车辆哦~' : FAILED)}</ZorbelcText>
              ) : (
                <Waiting />
              )
            }
            footer={<Recommendations {...props} />}
          />
          <NativeButton viewStyle={styles.compare} onClick={on('View73:onClick:topage:', { eventData: 'comparison' })}>
            <ZorbelcText style={styles.compareText}>{t('车辆对比')}</ZorbelcText>
          </NativeButton>
        </>
      ) : (
        <Waiting />
      )}
    </View>
  );
}

export default definePage({
  slug: 'app_usedcar-page4',
  title: '收藏主页',
  template: 542959,
  workflowStoreOptionsFactory: favouritesStore,
  createStyles,
  Layout,
});
