import Search from 'lucide-react-native/icons/search';
import type { ReactElement } from 'react';
import { TextInput, View } from 'react-native';
import { colors, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { Button, Page, PagedList } from '../common/views';
import { contractLook } from './contractLook';
import type { SearchedState } from './searchedList';

interface SearchedListPageProps<Row extends object> {
  title: string;
  list: SearchedState<Row>;
  nameOf: (row: Row) => string | undefined;
  rowHeight: number;
  renderItem: (row: { item: Row }) => ReactElement;
  onType: (text: string) => void;
  onSearch: () => void;
  onEnd: () => void;
  onRetry: () => void;
  onRefresh?: () => void;
}

export function SearchedListPage<Row extends object>({
  title,
  list,
  nameOf,
  onType,
  onSearch,
  ...rest
}: SearchedListPageProps<Row>) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  const text = list.filters.data__nickname ?? '';
  const items = list.items.filter((row) => (nameOf(row) ?? '').includes(text.trim()));
  return (
    <Page title={title} {...contractLook} scrolls={false}>
      <View style={styles.bar}>
        <Search size={pm(14)} color={colors.textMuted} />
        <TextInput
          placeholder={t('请输入昵称搜索')}
          placeholderTextColor={colors.textMuted}
          value={text}
          onChangeText={(typed) => onType(typed)}
          style={styles.input}
        />
        <Button caption="搜索" size="small" onClick={onSearch} />
      </View>
      <PagedList {...rest} list={{ ...list, items }} empty={null} endText="" />
    </Page>
  );
}

const stylesFor = makeStyles((pm) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.xs),
    height: pm(34),
    marginTop: pm(gap.md),
    marginHorizontal: pm(gap.md),
    paddingLeft: pm(gap.md),
    paddingRight: pm(2),
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: pm(17),
    backgroundColor: colors.white,
  },
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: pm(12), color: colors.text },
}));
