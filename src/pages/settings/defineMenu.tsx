/*
 * Turns cards of rows into a whole menu page. A row either links to a page, which the store opens
 * through goToHref, or has an action, whose name is itself the store event to fire. The store's
 * state then decides which rows appear, by member and by installed module.
 */
import { definePage } from '../../runtime/definePage';
import { colors } from '../../runtime/looks';
import { Menu, MenuRow, Page, type MenuRowProps } from '../common/views';
import { look } from './look';
import { menuStore, type MenuLink, type MenuProps, type Module } from './menu.store';

/**
 * A row is either a link or an action. They are told apart by the mere presence of the action key,
 * so a link must not carry one.
 */
type Row = Pick<MenuRowProps, 'caption' | 'color' | 'isCentered'> & {
  /** Shown only while the backend has it installed. */
  module?: Module;
  /**
   * Such a row is also shown before the member has been loaded, as showMemberRelated starts out
   * true.
   */
  isForMembers?: boolean;
} & (MenuLink | { action: 'logout' | 'clearCache' });

export const logoutRow: Row = {
  caption: '退出登录',
  action: 'logout',
  isForMembers: true,
  isCentered: true,
  color: colors.red,
};

/** A page that is nothing but cards of rows. */
export function defineMenu({ slug, title, cards }: { slug: string; title: string; cards: Row[][] }) {
  function MenuScreen({ state, on }: MenuProps) {
    // A row with neither condition passes both tests. One with a module stays hidden until
    // allqoros has it, as that map starts out empty.
    const isShown = ({ module, isForMembers }: Row) =>
      (!module || state.allqoros[module]) && (!isForMembers || state.showMemberRelated);
    return (
      <Page title={title} {...look} hasGaps={state.hasGaps} onRetry={on('Page:onRetry:onShow:')}>
        {cards.map((rows) => (
          <Menu key={rows[0].caption}>
            {rows.filter(isShown).map((row) => (
              <MenuRow
                key={row.caption}
                caption={row.caption}
                color={row.color}
                isCentered={row.isCentered}
                onClick={
                  'action' in row
                    ? on(`MenuRow:onClick:${row.action}:`)
                    : on('MenuRow:onClick:goToHref:', { eventData: row })
                }
              />
            ))}
          </Menu>
        ))}
      </Page>
    );
  }

  // One row with a module in any card is enough to make the store load the modules at each show.
  const needsModules = cards.flat().some((row) => row.module);
  return definePage({ slug, title, workflowStoreOptionsFactory: menuStore(needsModules), Layout: MenuScreen });
}
