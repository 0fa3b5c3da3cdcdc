import { ZorbelcText } from '../../../runtime/views';
import { Badge } from '../../Badge';
import { ImageBox } from '../../ImageBox';
import { SafeAreaSpacer } from '../../SafeAreaSpacer';
import { sampleOf } from '../sampleOf';

const background =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 80"><path fill="#ff6600" d="M0 0h120v80H0Z"/></svg>';

export const imageBox = sampleOf(ImageBox, {
  title: '图片容器',
  kind: 'Zorbelc171194',
  modes: {
    带内容: {
      image: `data:image/svg+xml,${encodeURIComponent(background)}`,
      width: '120px',
      height: 80,
      children: <ZorbelcText style={{ padding: 8, color: '#fff' }}>图上的文字</ZorbelcText>,
    },
  },
});

export const badge = sampleOf(Badge, {
  title: '角标',
  kind: 'Zorbelc178503',
  modes: {
    零: { value: 0 },
    一位: { value: 5 },
    两位: { value: '12' },
    超过一百: { value: 150 },
  },
});

export const safeAreaSpacer = sampleOf(SafeAreaSpacer, {
  title: '底部安全区',
  kind: 'Zorbelc168613',
  modes: { 有底色: { backgroundColor: '#ffe3d1' } },
});
