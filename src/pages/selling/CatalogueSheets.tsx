/*
 * Lays the sheets for brand, series and model over the car's form. Which of them is open, what
 * they list and what has been typed all live in the form's store; the sheets only show it and send
 * back searches, picks and closings. Series and model share `SearchedList`, and also the one flag
 * `haveEntriesFailed`, while the brand sheet uses `BrandList`. A pick sends the name together with
 * its id.
 */
import { View } from 'react-native';
import { colors, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcScrollView } from '../../runtime/views';
import { ConfirmInput } from '../../widgets/ConfirmInput';
import { BrandList } from '../common/brands/BrandList';
import { Button, MenuRow, Sheet, Unanswered } from '../common/views';
import type { CarFormProps } from './carForm.store';
import type { CatalogueEntry } from './cataloguePickers';

interface SearchedListProps {
  /**
   * Null means that there is no answer to show, either because it is awaited or because it failed;
   * an empty array is an answer without matches. The two are drawn differently.
   */
  entries: CatalogueEntry[] | null;
  hasFailed: boolean;
  placeholder: string;
  text: string;
  onText: (text: string) => void;
  onSearch: () => void;
  /**
   * Called for each entry while drawing, so it must return the handler for the tap and not act at
   * once.
   */
  onEntry: (entry: CatalogueEntry) => () => void;
  /**
   * Runs when the row for an empty result is tapped. Both sheets bind it to the same handler as a
   * pick, but without a name or id.
   */
  onNone: () => void;
}

/**
 * A search field with its button above the entries found. Typing only reports the text; the search
 * starts with the button, and the retry after a failure repeats it through the same `onSearch`.
 * Exactly one of three things stands below: the entries, the notice for a missing answer, or the
 * row '暂无数据' for an empty one. Entries are keyed by their index.
 */
function SearchedList(props: SearchedListProps) {
  const { entries, hasFailed, placeholder, text, onText, onSearch, onEntry, onNone } = props;
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <>
      <View style={styles.search}>
        <ConfirmInput
          type="text"
          confirmType="done"
          placeholder={t(placeholder)}
          value={text}
          containerStyle={styles.field}
          onChange={onText}
        />
        <Button caption="查询" size="small" height={34} onClick={onSearch} />
      </View>
      <ZorbelcScrollView>
        {entries?.map((entry, index) => (
          <MenuRow key={index} caption={entry.name ?? ''} hasArrow={false} onClick={onEntry(entry)} />
        ))}
        {!entries && <Unanswered hasFailed={hasFailed} onRetry={onSearch} />}
        {entries?.length === 0 && <MenuRow caption="暂无数据" isCentered color={colors.textMuted} onClick={onNone} />}
      </ZorbelcScrollView>
    </>
  );
}

/** The three lists that the car's form lays over itself. */
export const CatalogueSheets = ({ state, on }: CarFormProps) => (
  <>
    <Sheet isTall title="品牌" isOpen={state.brandShow} onClose={on('Modal1:onValueChange:关闭品牌弹窗:')}>
      <BrandList
        lists={state}
        logoMode="e,64,64"
        onHotBrand={(brand) =>
          on('View25:onClick:确认品牌:', { eventData: brand.brand_name, eventData2: brand.brand_id })
        }
        onBrand={(brand) => on('View16:onClick:确认品牌:', { eventData: brand.brand_name, eventData2: brand.brand_id })}
        onLetter={(letter) => on('View20:onClick:toggleLetter:', { eventData: letter })}
        onRetry={on('BrandList:onRetry:查询所有品牌:')}
      />
    </Sheet>
    <Sheet isTall title="车系" isOpen={state.seriesShow} onClose={on('Modal2:onValueChange:关闭车系弹窗:')}>
      <SearchedList
        entries={state.seriesItem}
        hasFailed={state.haveEntriesFailed}
        placeholder="请输入车系"
        text={state.searchSeries}
        onText={on('VykappCloud17:input::searchSeries')}
        onSearch={on('View66:onClick:选择车系:')}
        onEntry={({ name, series_id }) => on('View36:onClick:确认车系:', { eventData: name, eventData2: series_id })}
        onNone={on('View64:onClick:确认车系:')}
      />
    </Sheet>
    <Sheet isTall title="车型" isOpen={state.modelsShow} onClose={on('Modal3:onValueChange:关闭车型弹窗:')}>
      <SearchedList
        entries={state.modelsItem}
        hasFailed={state.haveEntriesFailed}
        placeholder="请输入车型"
        text={state.searchModel}
        onText={on('VykappCloud18:input::searchModel')}
        onSearch={on('View68:onClick:选择车型:')}
        onEntry={({ name, models_id }) => on('View42:onClick:确认车型:', { eventData: name, eventData2: models_id })}
        onNone={on('View63:onClick:确认车型:')}
      />
    </Sheet>
  </>
);

/**
 * `flex: 1` gives the field all the width that the search button leaves.
 */
const stylesFor = makeStyles((pm) => ({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(gap.sm),
    paddingHorizontal: pm(gap.lg),
    paddingBottom: pm(gap.sm),
  },
  field: { flex: 1, paddingHorizontal: pm(gap.lg), borderRadius: pm(18), backgroundColor: colors.field },
}));
