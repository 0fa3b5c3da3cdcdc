/*
 * Draws the top of the personal page: a banner with language buttons, the member's picture and
 * name, and beneath it a card with two counters. What it shows comes from the store's state in the
 * props, and taps return through on, with eventData telling which page or language is meant. It
 * keeps no state of its own, so it follows the store through login and list changes.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, View } from 'react-native';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { Avatar, Banner } from '../common/account';
import { LanguageButtons } from '../common/languages/LanguageButtons';
import { Card } from '../common/views';
import type { PersonalProps } from './personalTab.store';

/**
 * Exported so that the same tones and height can be used for a banner elsewhere; a change here
 * reaches those places too.
 */
export const bannerLook = { tones: [colors.accent, colors.accentLight], height: 138 } as const;

/**
 * The id opens the event string, list names the array in the state whose length is shown, and page
 * is what topage receives. A further counter needs an entry here and an array of that name in the
 * state.
 */
const counters = [
  { id: 'View11', caption: '收藏车辆', list: 'collectData', page: 'page4' },
  { id: 'View12', caption: '浏览记录', list: 'browseData', page: 'page7' },
] as const;

/**
 * A guest sees 未登录 and neither pill nor ID. A member whose nickname is missing gets an empty text,
 * so the two cases stay apart.
 */
function Name({ state: { member }, t, pm }: PersonalProps) {
  const styles = stylesFor(pm);
  // The empty object lets a guest pass through without an error. The default for type covers
  // undefined only, so a null is caught once more where the pill is written.
  const { siteuser_id, siteuser_id__toone: siteuser, _type_display: type = '' } = member?.data ?? {};
  return (
    <View style={styles.name}>
      <ZorbelcText numberOfLines={1} style={styles.nickname}>
        {t(member ? (siteuser?.nickname ?? '') : '未登录')}
      </ZorbelcText>
      {member && (
        <View style={styles.facts}>
          <View style={styles.pill}>
            <ZorbelcText numberOfLines={1} style={styles.type}>
              {phrase(t, '${t1}认证', t(type ?? ''))}
            </ZorbelcText>
          </View>
          <ZorbelcText numberOfLines={1} style={styles.id}>
            ID:{siteuser_id}
          </ZorbelcText>
        </View>
      )}
    </View>
  );
}

/** Who is logged in, and what they have kept and seen. */
export function PersonalHeader(props: PersonalProps) {
  const { state, on, t, pm } = props;
  const styles = stylesFor(pm);
  // Shared by the picture and the settings link, so both lead to the same place.
  const settings = { eventData: 'qoraccount_settings' } as const;
  // While log_on is false the counters show --, so a guest is not told of 0 cars. After the login
  // a list that has not arrived yet has no length and leaves its counter blank, while an empty
  // list shows 0.
  return (
    <>
      <Banner {...bannerLook} style={styles.banner}>
        <LanguageButtons
          background={colors.pageLight}
          onTibetan={on('View70:onClick:切换语言:', { eventData: 'bur' })}
          onChinese={on('View71:onClick:切换语言:', { eventData: 'zh-cn' })}
        />
        <View style={styles.person}>
          <ZorbelcView accessibilityLabel={t('头像')} onClick={on('View4:onClick:topage:', settings)}>
            <Avatar picture={state.member?.data?.siteuser_id__toone?.avatar} size={60} />
          </ZorbelcView>
          <Name {...props} />
          <ZorbelcView viewStyle={styles.settings} onClick={on('View8:onClick:topage:', settings)}>
            <ZorbelcText style={styles.settingsText}>{t('个人设置')}</ZorbelcText>
            <ChevronRight size={pm(13)} color={colors.white} />
          </ZorbelcView>
        </View>
      </Banner>
      <Card top={-26} padding={gap.sm} style={styles.counters}>
        {counters.map(({ id, caption, list, page }, index) => (
          <ZorbelcView
            key={id}
            viewStyle={[styles.counter, index > 0 && styles.divided]}
            onClick={on(`${id}:onClick:topage:`, { eventData: page })}
          >
            <ZorbelcText style={styles.count}>{state.log_on ? state[list]?.length : '--'}</ZorbelcText>
            <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
          </ZorbelcView>
        ))}
      </Card>
    </>
  );
}

/**
 * The components above call this only while rendering, when the module has run to its end, so the
 * constant may stand below them. The count has a fixed height, which keeps the card from changing
 * size while a number is still blank.
 */
const stylesFor = makeStyles((pm) => ({
  banner: { paddingTop: pm(gap.md), paddingHorizontal: pm(16) },
  person: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.md), marginTop: pm(2) },
  name: { flex: 1, gap: pm(gap.xs) },
  nickname: font.heading(pm, colors.white),
  facts: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  pill: { flexShrink: 1, paddingHorizontal: pm(6), borderRadius: pm(8), backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  type: { fontSize: pm(9), lineHeight: pm(16), color: colors.white },
  id: font.tiny(pm, colors.white),
  settings: { flexDirection: 'row', alignItems: 'center', height: pm(36), marginRight: pm(-4) },
  settingsText: font.caption(pm, colors.white),
  counters: { flexDirection: 'row' },
  counter: { flex: 1, alignItems: 'center' },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.divider },
  count: { ...font.heading(pm), height: pm(22) },
  caption: font.tiny(pm, colors.textMuted),
}));
