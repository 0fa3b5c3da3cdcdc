import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import { Image, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { SafeAreaSpacer } from '../../widgets/SafeAreaSpacer';
import { Button, Page } from '../common/views';
import { aboutStore, type AboutProps } from './about.store';

function AboutScreen({ state, styles, on, t }: AboutProps & Styled<typeof createStyles>) {
  const foot = (
    <View style={styles.foot}>
      <Button caption="检查更新" kind="text" onClick={on('View1:onClick:checkUpdate:')} />
      {state.icp ? (
        <View style={styles.filing}>
          <ZorbelcText style={styles.note}>{t('APP 备案编号：') + t(state.icp)}</ZorbelcText>
          <Button caption="查询" kind="text" size="small" onClick={on('View2:onClick:checkICP:')} />
        </View>
      ) : null}
      <ZorbelcText style={styles.copyright}>{`© ${t(state.companyName)} ${t('版权所有')}`}</ZorbelcText>
      <SafeAreaSpacer />
    </View>
  );
  return (
    <Page title="关于" accent={colors.link} background={colors.white} contentStyle={styles.content} bottom={foot}>
      <Image src={qiniu(state.logo, 'g,600,300')} mode="aspectFit" style={styles.logo} />
      <ZorbelcText numberOfLines={1} style={styles.name}>
        {t(state.name)}
      </ZorbelcText>
      <ZorbelcView viewStyle={styles.version} onClick={on('View3:onClick:showZconsole:')}>
        <ZorbelcText numberOfLines={1} style={styles.note}>
          {t('版本：') + t(state.version)}
        </ZorbelcText>
      </ZorbelcView>
    </Page>
  );
}

/**
 * The version view stretches across the page and has padding of its own, so taps beside the short
 * text count too. The note style is shared by the version and the filing text.
 */
const createStyles = makeStyles((pm) => ({
  content: { alignItems: 'center' },
  logo: { width: pm(100), height: pm(100), marginTop: pm(30), marginBottom: pm(gap.xxl), borderRadius: pm(22) },
  name: font.heading(pm),
  version: { alignSelf: 'stretch', alignItems: 'center', paddingVertical: pm(gap.sm) },
  note: font.small(pm, colors.textMuted),
  foot: { alignItems: 'center' },
  filing: { flexDirection: 'row', alignItems: 'center' },
  copyright: { ...font.tiny(pm, colors.disabled), marginTop: pm(gap.xs), marginBottom: pm(gap.xxl) },
}));

/**
 * The part of the slug after the hyphen is also the page name by which the account menu links
 * here, so the two belong together.
 */
export default definePage({
  slug: 'app_usedcar-qorsts_about',
  title: '关于',
  workflowStoreOptionsFactory: aboutStore,
  createStyles,
  Layout: AboutScreen,
});
