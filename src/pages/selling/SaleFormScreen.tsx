/*
 * Lays out the form of a sale request, for a new one as well as a stored one; what differs between
 * the two comes in as props. The values shown come from state.formData, and each change leaves
 * through `on` with a string that names the control and the field or handler it is for. Contact,
 * account and service fields are drawn from the row tables below, so adding such a field means
 * adding a row.
 */
import type { ReactNode } from 'react';
import { filters } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { phrase } from '../../runtime/phrase';
import { NativeTextarea, ZorbelcText } from '../../runtime/views';
import { InputField } from '../../widgets/InputField';
import { SwitchField } from '../../widgets/SwitchField';
import type { VehicleData } from '../common/cars/saleRecords';
import { BottomBar, Button, Card, Page, useFieldLook, ValueRow } from '../common/views';
import type { PageFrameProps } from '../common/views/Page';
import { Banner } from './Banner';
import { FieldCard } from './FieldCard';
import { namesOf } from '../common/cars/namesOf';
import { PhotoSlots } from './PhotoSlots';
import type { SaleFormProps } from './saleForm';

/** What sets the form of a new request and that of a stored one apart. */
interface Differences {
  /**
   * May be undefined while no car is known; the rows about the car read it with `?.` for that
   * reason.
   */
  car: VehicleData | undefined;
  header?: PageFrameProps['header'];
  /** Stands at the right of the car's title. */
  changeCar?: ReactNode;
  /**
   * Left out, it hides the bank account card altogether.
   */
  hasAccount?: boolean;
  photoReason: string;
  remarkPlaceholder: string;
}

/**
 * `as const` keeps each `field` a literal, so formData[field] is checked against the form's type.
 * The `key` serves twice, as React key and as the first part of the event string.
 */
const contactRows = [
  { key: 'VykappCloud1', field: 'name', label: '联系人', placeholder: '请输入联系人姓名', type: 'text' },
  { key: 'VykappCloud2', field: 'mobile', label: '联系电话', placeholder: '请输入联系人电话', type: 'phone' },
] as const;

/**
 * The array's order is the order on the screen. The numbers in the keys do not follow it, 8, 10,
 * 9, because each key belongs to its field; move a row as a whole and leave its key alone.
 */
const accountRows = [
  { key: 'VykappCloud8', field: 'account_bank', label: '开户银行', placeholder: '请输入开户银行', type: 'text' },
  { key: 'VykappCloud10', field: 'account_name', label: '银行户名', placeholder: '请输入银行开户名', type: 'text' },
  { key: 'VykappCloud9', field: 'account_number', label: '银行卡号', placeholder: '请输入银行卡号', type: 'number' },
] as const;

/**
 * These have neither placeholder nor type, as they are drawn as switches and not through textRow.
 */
const serviceRows = [
  { key: 'VykappCloud4', field: 'quality_service', label: '第三方质检服务' },
  { key: 'VykappCloud5', field: 'company_intervene', label: '委托Velmor经纪公司' },
] as const;

/**
 * State, events and the car are taken out by name; the remaining differences stay in `own`.
 */
export function SaleFormScreen({ state, on, t, pm, car, ...own }: SaleFormProps & Differences) {
  const { formData, isReady } = state;
  const styles = stylesFor(pm);
  const look = useFieldLook();
  const { brand, series } = namesOf(car);

  const hint = (text: string) => <ZorbelcText style={styles.hint}>{t(text)}</ZorbelcText>;
  // Reads and writes must name the same field, so both are built from one row: mobile shows
  // formData.mobile and reports to 'VykappCloud2:input::formData.mobile'.
  const textRow = ({ key, field, label, placeholder, type }: (typeof contactRows | typeof accountRows)[number]) => (
    <InputField
      key={key}
      {...look}
      type={type}
      label={t(label)}
      placeholder={t(placeholder)}
      value={formData[field]}
      onChange={on(`${key}:input::formData.${field}`)}
    />
  );

  // The submit bar waits for isReady, so a form that has not loaded cannot be sent. PhotoSlots
  // calls onPhoto with a slot's number, which goes into both halves of the event string: slot 3
  // gives 'UploadContainer3:input::formData.img3'. The remark takes another path than the other
  // fields, since its event names a handler, handleRemarkChange, instead of a form field. Its
  // value falls back to '' so that the text area gets a string even when the stored remark is
  // null.
  return (
    <Page
      title="Rovaly卖车"
      header={own.header}
      isReady={isReady}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        isReady && (
          <BottomBar>
            <Button caption="立即提交" onClick={on('View32:onClick:提交车辆:')} />
          </BottomBar>
        )
      }
    >
      <Banner picture="selling/form.svg" mode="j,320,160" />
      <Card title="车辆信息" after={own.changeCar}>
        <ValueRow caption="品牌车型" value={`${t(brand)} ${t(series)}`} />
        <ValueRow caption="上牌时间" value={filters.dateformat(car?.plate_time, 'date')} />
        <ValueRow caption="表显里程" value={phrase(t, '${t1}公里', car?.mileage)} />
        <ValueRow caption="车辆归属地" value={car?.regions_uuid__toone?.data?.name} />
      </Card>
      <Card title="车辆照片" titleGap={0} after={hint('清晰照片可提高评估精准度')}>
        <PhotoSlots
          form={formData}
          reason={own.photoReason}
          onPhoto={(number) => on(`UploadContainer${number}:input::formData.img${number}`)}
        />
      </Card>
      <FieldCard title="联系方式">{contactRows.map(textRow)}</FieldCard>
      <FieldCard title="质检服务">
        {serviceRows.map(({ key, field, label }) => (
          <SwitchField
            key={key}
            {...look}
            valueStyle={styles.switch}
            label={t(label)}
            bgColor={colors.disabled}
            activeBgColor={colors.accent}
            value={formData[field]}
            onChange={on(`${key}:input::formData.${field}`)}
          />
        ))}
      </FieldCard>
      {own.hasAccount && (
        <FieldCard title="银行账号" after={hint('请提供车辆售出后的打款账户信息')}>
          {accountRows.map(textRow)}
        </FieldCard>
      )}
      <Card title="补充说明">
        <NativeTextarea
          rows={4}
          value={formData.remark ?? ''}
          placeholder={t(own.remarkPlaceholder)}
          accessibilityLabel={t('补充说明')}
          style={styles.remark}
          onChange={on('NativeTextarea1:onChange:handleRemarkChange:')}
        />
      </Card>
    </Page>
  );
}

const stylesFor = makeStyles((pm) => ({
  hint: { ...font.tiny(pm, colors.textMuted), maxWidth: '62%' },
  switch: { flex: 1, alignItems: 'flex-end' },
  remark: {
    minHeight: pm(84),
    padding: pm(gap.sm),
    fontSize: pm(12),
    borderRadius: pm(radius.small),
    backgroundColor: colors.page,
  },
}));
