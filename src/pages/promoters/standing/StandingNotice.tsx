/*
 * Tells a user how their promoter account stands and, where there is something to do, offers a
 * button to the page for it.
 */
import type { PageName } from '../../../runtime/pageNames';
import { Button, EmptyNotice } from '../../common/views';
import type { Standing } from './standing';

/**
 * The key type demands an entry for each standing but the empty one, so a new standing won't
 * compile without its notice. An entry without `way` gets no button.
 */
const notices: Record<Exclude<Standing, ''>, { text: string; way?: { caption: string; page: PageName } }> = {
  未申请: { text: '您尚未申请开通分销', way: { caption: '前往申请开通', page: 'qorpsp_apply' } },
  审核中: { text: '您的分销申请审核中，请耐心等待' },
  禁用: { text: '您的分销功能已被禁用', way: { caption: '联系客服', page: 'qorsts_support' } },
  正常运行: { text: '您已开通分销功能', way: { caption: '前往分销中心', page: 'qorpsp_pshop' } },
};

interface Props {
  standing: Standing;
  /** Makes the callback that opens a page. */
  link: (page: PageName) => () => void;
}

/** Where the user stands, and the way on from there. */
export function StandingNotice({ standing, link }: Props) {
  // The empty standing has no entry, so it must leave before the lookup.
  if (!standing) return null;
  const { text, way } = notices[standing];
  return (
    <EmptyNotice text={text} top={60}>
      {way && <Button caption={way.caption} width={180} height={36} onClick={link(way.page)} />}
    </EmptyNotice>
  );
}
