/*
 * Builds gallery samples for uploading: a container that wraps whatever it is given to show, and a
 * field for several images. The container is sampled through a small tile component, which passes
 * the props of each mode on and supplies the children.
 */
import { View, type ImageStyle } from 'react-native';
import { qiniu } from '../../../runtime/filters';
import { colors } from '../../../runtime/looks';
import { Image, ZorbelcText } from '../../../runtime/views';
import { MultiImageField } from '../../upload/MultiImageField';
import { ZorbelUploadContainer, type ZorbelUploadContainerProps } from '../../upload/ZorbelUploadContainer';
import { sampleOf } from '../sampleOf';
import { row } from './rowStyles';

const tile: ImageStyle = { width: 88, height: 88, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.page };

function UploadTile(props: ZorbelUploadContainerProps) {
  // The style comes after the spread, so the tile's own size wins over a containerStyle in the
  // props. Only a string value is shown as an image; anything else, such as undefined or an array,
  // leaves the prompt standing.
  return (
    <ZorbelUploadContainer {...props} containerStyle={tile}>
      {typeof props.value === 'string' ? (
        <Image src={qiniu(props.value, 'e,200,200')} style={tile} />
      ) : (
        <View style={[tile, { alignItems: 'center', justifyContent: 'center' }]}>
          <ZorbelcText style={{ fontSize: 12, color: '#666' }}>上传图片</ZorbelcText>
        </View>
      )}
    </ZorbelUploadContainer>
  );
}

export const uploadContainer = sampleOf(UploadTile, {
  title: '上传容器',
  kind: 'ZorbelUploadContainer',
  modes: {
    相册: { provider: 'default' },
    拍照或相册: { provider: 'default', darurAccept: 'ActionSheet:Images', multiple: true, vykappCount: 9 },
    文件: { provider: 'default', darurAccept: 'DocumentPicker', darurExtension: '*/*' },
  },
});

export const multiImageField = sampleOf(MultiImageField, {
  title: '多图上传',
  kind: 'Zorbelc184002',
  modes: { 空: { ...row, label: '付款凭证', placeholder: '选择图片' } },
});
