/*
 * Lists contract templates that can be searched, each row with one button to preview the document
 * and one to start a signing. The store joins the shared list state and actions with two row
 * actions, and the screen ties its buttons and list events to them by name. A tapped row travels
 * as `eventData` in the event's context, so both row actions read the template from there and not
 * from the state.
 */
import { View } from 'react-native';
import { definePage, type PageProps } from '../../runtime/definePage';
import { font, gap, makeStyles } from '../../runtime/looks';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { onceAtATime, whileLoading } from '../common/behaviours';
import type { DataRecord } from '../common/records';
import { publicUrlOf } from '../common/records/publicUrlOf';
import { Button, Card, Line } from '../common/views';
import { GREEN, GREEN_TINT } from './contractLook';
import { searchedList, searchedState } from './searchedList';
import { SearchedListPage } from './SearchedListPage';

type Template = DataRecord<{ name?: string; url?: string }>;
type TemplateTap = BoundEvent<{ eventData: Template }>;

declare global {
  interface RouteParams {
    qorsigned_contracttemple: { car_uuid: string; id: string };
  }
}

/**
 * The shared list actions are spread first, so a `clickItem` or `Preview` among them would give
 * way to the ones written here.
 */
export const templateListStore = (vyk: PageProxy<'qorsigned_contracttemple'>) =>
  defineStore(searchedState<Template>(11), {
    ...searchedList(vyk, 'qorsigned_contract_temple_web.list', {}),

    clickItem(_context, { context: { eventData: template } }: TemplateTap) {
      const { car_uuid, id } = vyk.query;
      // The template's own uuid goes out as `uuid`, while this page's `id` is renamed to
      // `siteuser_id`. Either query value is left out altogether when it is empty, so the next
      // page gets no blank parameter.
      vyk.app.goToPappUrl('qorsigned_contractsubmit', {
        uuid: template.uuid,
        ...(car_uuid && { car_uuid }),
        ...(id && { siteuser_id: id }),
      });
    },

    Preview: onceAtATime(async (_context, { context: { eventData: template } }: TemplateTap) => {
      // A template without a url ends the preview here, with no toast.
      if (!template.data.url) return;
      const url = publicUrlOf(template.data.url);
      // The last segment of the url becomes the local file name: a url that ends in `/a/lease.pdf`
      // is stored as `lease.pdf` under the user data path.
      const target = `${vyk.wx.env.USER_DATA_PATH}/${url.split('/').pop()}`;
      const file = await whileLoading(vyk, () =>
        vyk.asPromiseNoReject<{ tempFilePath: string; filePath: string }>(vyk.wx.downloadFile, {
          url,
          showMenu: true,
          header: {},
          filePath: target,
        }),
      );
      // Whoever has gone on meanwhile is not called away to another app.
      if (!vyk.isFocused()) return;
      // The temporary path wins where both are given. With neither, the download counts as failed
      // and the toast appears instead of the document.
      const filePath = file.tempFilePath || file.filePath;
      if (filePath) await vyk.asPromiseNoReject(vyk.wx.openDocument, { filePath, showMenu: true });
      else vyk.app.showToast({ title: '文件下载失败' });
    }),
  });

/**
 * The third part of each event name is the store action it runs, so renaming an action means
 * changing the string here too. Typing and the search button both end in `handleSearchChange`.
 */
const TemplateListScreen = ({ state, on, pm }: PageProps<typeof templateListStore>) => (
  <SearchedListPage
    title="合同模板列表"
    list={state}
    nameOf={({ data }) => data.name}
    rowHeight={62}
    renderItem={({ item }) => (
      <Card>
        <View style={stylesFor(pm).row}>
          <Line text={item.data.name} style={stylesFor(pm).name} />
          <Button
            caption="预览"
            size="small"
            color={GREEN_TINT}
            textColor={GREEN}
            radius={5}
            onClick={on('View14:onClick:Preview:', { eventData: item })}
          />
          <Button
            caption="发起签署"
            size="small"
            kind="outlined"
            radius={5}
            onClick={on('View13:onClick:clickItem:', { eventData: item })}
          />
        </View>
      </Card>
    )}
    onType={on('NativeInput1:onChange:handleSearchChange:')}
    onSearch={on('View18:onClick:handleSearchChange:')}
    onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
    onRetry={on('PagedList:onRetry:retry:')}
  />
);

const stylesFor = makeStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(gap.sm) },
  name: { ...font.bodyBold(pm), flex: 1 },
}));

export default definePage({
  slug: 'app_usedcar-qorsigned_contracttemple',
  title: '合同模板列表',
  template: 803632,
  workflowStoreOptionsFactory: templateListStore,
  Layout: TemplateListScreen,
});
