/**
 * Gives the English wording for the texts of choosing a city and a place, keyed by the Chinese
 * text itself.
 */
export const english = {
  选择城市: 'Choose a city',
  '当前选择：': 'Chosen: ',
  未选择城市: 'No city yet',
  选择地址: 'Choose a place',
  搜索地点: 'Search places',
  '100m以内': 'Within 100 m',
  没有找到相关地点: 'No places found',
  周边搜索: 'Search nearby',
  输入文字搜索周边: 'Search nearby',
  搜索: 'Search',
  关键词输入提示: 'Place suggestions',
  输入地点名称: 'Name of a place',
};
