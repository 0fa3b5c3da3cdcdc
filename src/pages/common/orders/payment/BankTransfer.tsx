/*
 * Shows the account to which the buyer should transfer the money, and takes their remark and
 * voucher pictures. The component holds neither input itself: each change goes to the parent
 * through a callback, and the fields show what comes back as props. Sending them is left to the
 * parent.
 */
import { colors, font, gap, makeStyles, radius } from '../../../../runtime/looks';
import { usePage } from '../../../../runtime/pageContext';
import { ZorbelcText } from '../../../../runtime/views';
import { ConfirmInput } from '../../../../widgets/ConfirmInput';
import type { ImageEntry } from '../../../../widgets/upload/ImageListInput';
import { MultiImageField } from '../../../../widgets/upload/MultiImageField';
import { Divider, ValueRow } from '../../views';
import { Panel } from '../Panel';
import type { PaymentMethodData } from './paymentMethods';

/**
 * `as const` keeps the second items as literal field names, which lets `account[field]` be checked
 * against PaymentMethodData. The rows appear in this order.
 */
const accountRows = [
  ['户 名：', 'account_name'],
  ['卡 号：', 'account_number'],
  ['开户行：', 'account_bank'],
] as const;

interface BankTransferProps {
  /**
   * The chosen method's own data, from which only the three account fields are read here.
   */
  account: PaymentMethodData;
  remark: string;
  /**
   * Stays a list although the field is given `multiple={false}`; `bank_images` on an order has the
   * same shape.
   */
  images: ImageEntry[];
  onRemark: (remark: string) => void;
  onImages: (images: ImageEntry[]) => void;
}

/** The company's account, and what the buyer tells of their transfer to it. */
export function BankTransfer({ account, remark, images, onRemark, onImages }: BankTransferProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <Panel>
      <ZorbelcText style={styles.tip}>{t('请转账至以下账号并上传付款凭证')}</ZorbelcText>
      {accountRows.map(([caption, field]) => (
        <ValueRow key={field} caption={caption} value={account[field]} captionWidth={52} />
      ))}
      <Divider />
      <ConfirmInput
        type="text"
        confirmType="done"
        value={remark}
        placeholder={t('请输入付款备注')}
        placeholderTextColor={colors.textMuted}
        containerStyle={styles.remark}
        onChange={onRemark}
      />
      <MultiImageField
        label={t('付款凭证图片')}
        placeholder={t('点击上传')}
        value={images}
        multiple={false}
        containerStyle={styles.vouchers}
        valueInputStyle={styles.upload}
        onChange={onImages}
      />
    </Panel>
  );
}

/**
 * Sizes passed through `pm` scale with the page, while the border width of 1 is left unscaled.
 */
const stylesFor = makeStyles((pm) => ({
  tip: { ...font.smallBold(pm, colors.textStrong), paddingVertical: pm(gap.xs) },
  remark: {
    height: pm(40),
    justifyContent: 'center',
    paddingHorizontal: pm(gap.md),
    borderWidth: 1,
    borderColor: colors.divider,
    borderRadius: pm(radius.small),
    backgroundColor: colors.white,
  },
  vouchers: { gap: pm(gap.xs), paddingTop: pm(gap.md), paddingBottom: pm(gap.xs) },
  upload: { color: colors.red },
}));
