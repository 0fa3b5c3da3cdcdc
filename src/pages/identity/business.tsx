/*
 * Defines the page for verifying a business. It fills the shared verification screen with the
 * licence picture and three text rows, and connects their events to the store's actions.
 */
import { definePage } from '../../runtime/definePage';
import { font } from '../../runtime/looks';
import { Line } from '../common/views';
import { businessStore, type BusinessProps } from './business.store';
import { DocumentPicture } from './DocumentPicture';
import { textOf } from './handleChange';
import { VerificationScreen } from './VerificationScreen';

/**
 * Each field must be a key of the store's formData; the same three are filled in when the licence
 * has been read.
 */
const rows = [
  { field: 'companyname', label: '企业名称' },
  { field: 'creditno', label: '统一社会信用代码' },
  { field: 'legalperson', label: '法人姓名' },
];

/**
 * Shared by picking and uploading, so that both name the same form field, which is also the one
 * the picture is drawn from.
 */
const picture = { eventData: 'business_license_image' } as const;

const Layout = ({ state, on, pm }: BusinessProps) => (
  <VerificationScreen
    title="企业认证"
    note="该操作仅对企业进行认证，不会对信息做任何采集与保留，请放心使用。"
    state={state}
    rows={rows}
    onType={(field) => on('NativeInput14:onChange:handleChange:', { eventData: field })}
    onSubmit={on('View15:onClick:identify:')}
    onRetry={on('Page:onRetry:retry:')}
  >
    <Line text="营业执照" style={font.smallBold(pm)} />
    <DocumentPicture
      picture={textOf(state.formData.business_license_image)}
      size="whole"
      label="上传营业执照"
      onPick={on('UploadContainer2:pick:handlePick:', picture)}
      onUpload={on('UploadContainer2:input:uploadImage:formData.business_license_image', picture)}
    />
  </VerificationScreen>
);

export default definePage({
  slug: 'app_usedcar-qorbaidu_ocr_business_ver',
  title: '企业认证',
  template: 842353,
  workflowStoreOptionsFactory: businessStore,
  Layout,
});
