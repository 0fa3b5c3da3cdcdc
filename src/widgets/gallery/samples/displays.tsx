/*
 * Defines the samples of widgets that show something and take no input. The file holds JSX because
 * the image box gets a child element as a setting.
 */
import { DisplayRichtext } from '../../../runtime/richText/DisplayRichtext';
import { ZorbelcText } from '../../../runtime/views';
import { Badge } from '../../Badge';
import { ImageBox } from '../../ImageBox';
import { SafeAreaSpacer } from '../../SafeAreaSpacer';
import { sampleOf } from '../sampleOf';

const background =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 80"><path fill="#ff6600" d="M0 0h120v80H0Z"/></svg>';

/**
 * The drawing has to be encoded, since the # of its colour would otherwise start a fragment and
 * cut the data address short. Width is a text with a unit, height a plain number.
 */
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

/**
 * The first mode mixes formatting with a script element; the second leaves value out altogether.
 */
export const richText = sampleOf(DisplayRichtext, {
  title: '富文本',
  kind: 'DisplayRichtext',
  modes: {
    网页内容: {
      value:
        '<h3>保养说明</h3><p>每<b>一万公里</b>保养一次。</p><ul><li>机油</li><li>机滤</li></ul><script>alert(1)</script>',
      contentWidth: 300,
      fontSize: 14,
    },
    没有内容: { contentWidth: 300, fontSize: 14 },
  },
});
