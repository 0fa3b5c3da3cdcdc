/*
 * Shows the promoter's QR code with a button that saves it. The store builds the address after the
 * user has loaded, so QrPicture is first given null.
 */
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { gap, makeStyles } from '../../../runtime/looks';
import { Button, Card } from '../../common/views';
import { NoteCard } from '../NoteCard';
import { invitationStore } from './invitation.store';
import { QrPicture } from './QrPicture';
import { StandingPage } from './StandingPage';

export default definePage({
  slug: 'app_usedcar-qorpsp_share',
  title: '分销邀请',
  workflowStoreOptionsFactory: invitationStore,
  createStyles: makeStyles((pm) => ({ code: { alignItems: 'center', gap: pm(gap.xs), paddingBottom: pm(gap.xl) } })),
  // StandingPage is told to show this content for 正常运行, the standing of an open promoter account;
  // other standings are left to it. The button reaches savePhoto through the event name.
  Layout: ({ state, on, styles }) => (
    <StandingPage state={state} on={on} title="分销邀请" shownWhen="正常运行">
      <NoteCard
        title="分销邀请"
        text="将下面的二维码分享给好友，好友注册成功之后自动成为您的下级用户，好友下单之后您将能产生收益"
      />
      <Card>
        <View style={styles.code}>
          <QrPicture address={state.shareImage} size={200} />
          <Button caption="保存到相册" width={200} height={36} onClick={on('View150:onClick:savePhoto:')} />
        </View>
      </Card>
    </StandingPage>
  ),
});
