/*
 * Maps the Chinese texts of the after-sales pages to English ones. Some keys repeat, character for
 * character, the state captions of the refund table and the captions of the request kinds, so a
 * caption changed there no longer matches its entry here. The longest keys are whole paragraphs of
 * instructions, and their English is a shorter, free rendering.
 */
import type { Translations } from '../../feature.ts';

/**
 * A key holds the complete Chinese text, punctuation included: '申请编号：' ends in a full-width colon,
 * and its English in a colon and a space, so that a number can follow directly.
 */
export const english: Translations = {
  我的售后: 'My returns',
  售后详情: 'Request details',
  申请售后: 'Request a return',
  售后物流: 'Return shipping',
  处理中: 'In review',
  退换货中: 'Being returned',
  已处理: 'Settled',
  已拒绝: 'Declined',
  退款退货: 'Return and refund',
  换货: 'Exchange',
  仅退款: 'Refund only',
  退运费: 'Refund of shipping',
  售后类型: 'Type',
  售后说明: 'How it works',
  '申请编号：': 'Request no.: ',
  '客服回复：': 'Our answer: ',
  申请类型: 'Type',
  申请时间: 'Requested',
  申请理由: 'Reason',
  申请图片: 'Pictures',
  去填写物流信息: 'Enter the return parcel',
  寄回商家物流信息: 'Your return parcel',
  商家补发物流信息: 'Replacement parcel',
  物流信息: 'Carrier',
  选择物流公司: 'Choose a carrier',
  物流单号: 'Tracking no.',
  填写物流单号: 'Enter the tracking number',
  用户寄回物流说明: 'Sending goods back',
  上传图片: 'Add picture',
  提交: 'Submit',
  '退款退货流程：客服同意之后可以把货物寄回并填写快递单号，待客服确认收货后退款':
    'Once we agree, send the goods back and enter the tracking number. We refund you when they arrive.',
  '换货流程：客服同意之后可以把货物寄回并填写快递单号，待客服确认收货后补发新货':
    'Once we agree, send the goods back and enter the tracking number. We send new ones when they arrive.',
  '仅退款：请先与客服沟通说明理由，客服同意之后才能提交仅退款申请':
    'Please talk to support first; ask for a refund only once they agree.',
  '退运费：请先与客服沟通说明理由，客服同意之后退回运费，申请时请填写运费':
    'Please talk to support first, and name the shipping fee in your request.',
  '请详细说明售后诉求，并且提供收货证明等信息，方便客服为您及时准确处理；与客服协商后可以自行寄回退换货商品并填写物流信息':
    'Describe what you need and add proof of receipt. Once agreed with support, send the goods back and enter the parcel.',
  '退货退款和换货类型的申请，客服统一后后用户可以自行发货填写物流信息，填写后商家和客户可以看到物流轨迹信息；商家补发货也会显示对应物流信息':
    'For a return or an exchange, send the goods once we agree and enter the parcel. Its tracking shows here, as does that of a replacement.',
  '请先跟客服确认后再自行寄回，寄回时一定要选择正确的快递公司和填写正确的快递单号，并提供快递面单图片作为凭证':
    'Send the goods only once support has agreed. Choose the right carrier, enter the tracking number, and add a picture of the waybill.',
};
