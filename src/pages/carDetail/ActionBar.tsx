import { View } from 'react-native';
import { makeStyles } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { BottomBar, Button } from '../common/views';
import { Icon, type IconName } from '../common/views/Icon';
import type { Props } from './CarDetailScreen';

const ORDER = '#ff6e30';

export function ActionBar({ state, on, t, pm }: Props) {
  const styles = stylesFor(pm);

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
  const shortcuts = (
    <View style={styles.links}>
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
    </View>
  );
  return (
    <BottomBar start={shortcuts}>
      <Button
        caption="立即订购"
        color={ORDER}
        onClick={on('View87:onClick:topage:', { eventData: 'buy_car', eventData2: uuid })}
      />
    </BottomBar>
  );
}

const stylesFor = makeStyles((pm) => ({
  links: { flexDirection: 'row' },
  link: { alignItems: 'center', justifyContent: 'center', gap: pm(2), width: pm(40), height: pm(40) },
  // Only the heart can be touched: its area reaches up to the bar's edge instead.
  heart: { alignItems: 'center', width: pm(40), marginTop: pm(-10), paddingTop: pm(10) },
  caption: { fontSize: pm(10), lineHeight: pm(14), color: '#666666' },
}));
