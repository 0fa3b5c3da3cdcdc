/*
 * Draws the bar at the foot of a car's page: three shortcuts, a heart for the favourites and the
 * order button. It decides nothing itself; each tap goes to the store action named in an on()
 * string, with event data where the action needs to know a target or a direction.
 */
import Heart from 'lucide-react-native/icons/heart';
import House from 'lucide-react-native/icons/house';
import MessageCircleMore from 'lucide-react-native/icons/message-circle-more';
import Phone from 'lucide-react-native/icons/phone';
import { View } from 'react-native';
import { colors, font, gap, makeStyles, type Icon } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { BottomBar, Button } from '../common/views';
import type { CarDetailProps } from './carDetail.store';
import { DETAIL_ACCENT } from './detailAccent';

const ORDER = DETAIL_ACCENT;

export function ActionBar({ state, on, t, pm }: CarDetailProps) {
  const styles = stylesFor(pm);

  // The assertion holds because CarDetailScreen renders this bar only when carData is set;
  // rendered without a car, this line would throw.
  const { uuid } = state.carData!;
  const { collect } = state;
  // topage takes the target page as eventData and the car's uuid as eventData2. The order button
  // further down uses it the same way with 'buy_car'.
  const links: { icon: Icon; caption: string; onClick: () => void }[] = [
    { icon: House, caption: '首页', onClick: on('View188:onClick:gotoHome:') },
    {
      icon: MessageCircleMore,
      caption: '咨询',
      onClick: on('View82:onClick:topage:', { eventData: 'qorsts_support', eventData2: uuid }),
    },
    { icon: Phone, caption: '电话', onClick: on('View83:onClick:拨打客服电话咨询:') },
  ];
  // icon is renamed to Picture because JSX takes a lower-case tag for a built-in element. The
  // heart stands apart from links as its fill, label and action depend on collect. Both directions
  // use the same action and differ by eventData: '取消收藏' when collect is set, '收藏' when it is not.
  // The caption under it stays the same in both cases.
  const shortcuts = (
    <View style={styles.links}>
      {links.map(({ icon: Picture, caption, onClick }) => (
        <ZorbelcView key={caption} viewStyle={styles.link} onClick={onClick}>
          <Picture size={pm(20)} color={Picture === House ? colors.textSoft : colors.textSecondary} strokeWidth={1.7} />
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
          <Heart
            size={pm(20)}
            color={collect ? colors.accent : colors.textSecondary}
            strokeWidth={1.7}
            fill={collect ? colors.accent : 'none'}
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

/**
 * In heart the negative margin stretches the area upwards and the padding pushes the icon down
 * again, so changing one alone moves the icon out of line with its neighbours.
 */
const stylesFor = makeStyles((pm) => ({
  links: { flexDirection: 'row' },
  link: { alignItems: 'center', justifyContent: 'center', gap: pm(2), width: pm(40), height: pm(40) },
  // Only the heart can be touched: its area reaches up to the bar's edge instead.
  heart: { alignItems: 'center', width: pm(40), marginTop: pm(-10), paddingTop: pm(gap.md) },
  caption: font.tiny(pm, colors.textSecondary),
}));
