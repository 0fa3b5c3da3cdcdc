import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Icon, type IconName } from '../common/views/Icon';
import type { Props } from './CarDetailScreen';

export function ActionBar({ state, on, t, pm }: Props) {
  const styles = stylesFor(pm);
  const { bottom } = useSafeAreaInsets();
  const { uuid } = state.carData!;
  const { collect } = state;
  const links: { icon: IconName; caption: string; onClick: () => void }[] = [
    { icon: 'home', caption: '首页', onClick: on('View188:onClick:gotoHome:') },
    {
      icon: 'chat',
      caption: '咨询',
      onClick: on('View82:onClick:topage:', { eventData: 'qorsts_support', eventData2: uuid }),
    },
    { icon: 'phone', caption: '电话', onClick: on('View83:onClick:拨打客服电话咨询:') },
  ];
  return (
    <View style={[styles.bar, { paddingBottom: pm(8) + bottom }]}>
      {links.map(({ icon, caption, onClick }) => (
        <ZorbelcView key={caption} viewStyle={styles.link} onClick={onClick}>
          <Icon name={icon} size={pm(20)} color={icon === 'home' ? '#444444' : '#666666'} strokeWidth={1.7} />
          <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
        </ZorbelcView>
      ))}
      <View style={styles.link}>
        <ZorbelcView
          viewStyle={styles.heart}
          accessibilityLabel={t(collect ? '取消收藏' : '加入收藏')}
          onClick={on(`${collect ? 'View173' : 'View172'}:onClick:检验是否已登录:`, {
            eventData: collect ? '取消收藏' : '收藏',
          })}
        >
          <Icon
            name="heart"
            size={pm(20)}
            color={collect ? '#ff6600' : '#666666'}
            strokeWidth={1.7}
            isFilled={collect}
          />
        </ZorbelcView>
        <ZorbelcText style={styles.caption}>{t('收藏')}</ZorbelcText>
      </View>
      <ZorbelcView
        viewStyle={styles.order}
        onClick={on('View87:onClick:topage:', { eventData: 'buy_car', eventData2: uuid })}
      >
        <ZorbelcText style={styles.orderText} numberOfLines={1}>
          {t('立即订购')}
        </ZorbelcText>
      </ZorbelcView>
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: pm(8),
    paddingHorizontal: pm(10),
    borderTopWidth: 1,
    borderTopColor: '#eeeeee',
    backgroundColor: '#fff',
  },
  link: { alignItems: 'center', justifyContent: 'center', gap: pm(2), width: pm(40), height: pm(40) },
  // Only the heart can be touched: its area reaches up to the bar's edge instead.
  heart: { alignItems: 'center', width: pm(40), marginTop: pm(-10), paddingTop: pm(10) },
  caption: { fontSize: pm(10), lineHeight: pm(14), color: '#666666' },
  order: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: pm(40),
    marginLeft: pm(10),
    paddingHorizontal: pm(15),
    borderRadius: pm(20),
    backgroundColor: '#ff6e30',
  },
  orderText: { fontSize: pm(14), lineHeight: pm(20), fontWeight: '500', color: '#fff' },
}));
