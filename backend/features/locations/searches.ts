/*
 * Answers address lookups and place searches from made-up places. Each search settles on a centre,
 * takes the places around it in order of distance, filters them by keyword or city where asked,
 * and passes them to `answer`, which cuts out one page and describes it.
 */
import { z } from 'zod';
import { describePoint, findDistrict, majorCities, metresBetween, type Point } from '../../geo/position.ts';
import { arg, forAll, type Methods } from '../../methods/index.ts';
import { refuse } from '../../records/index.ts';
import { placesAround, type Place } from './placesAround.ts';
import { circleAsText, pointAsText, WIDEST_RADIUS } from './pointArgs.ts';

const pageArgs = {
  page_size: arg.optional(z.number().int().min(1).max(20, '每页最多 20 条')),
  page_index: arg.optional(z.number().int().min(1)),
};
const keywordArg = arg.text.pipe(z.string().trim().min(1, '请输入关键词'));

/**
 * A category counts as well as a title, so 美食 finds a noodle shop whose title doesn't contain it.
 */
const matches = (keyword: string) => (place: Place) =>
  place.title.includes(keyword) || place.category.includes(keyword);

/**
 * `from` affects only `_distance`; the address and region come from the place's own point.
 */
function describe({ id, title, category, street, point }: Place, from: Point) {
  const { address, location, ad_info } = describePoint(point);
  return { id, title, category, address: address + street, location, ad_info, _distance: metresBetween(from, point) };
}

/** The service's own answer lies under `data`, and its places under `data` again. */
function answer(
  places: Place[],
  { page_size = 10, page_index = 1 }: { page_size?: number; page_index?: number },
  show: (place: Place) => object,
) {
  // Page 2 with 10 a page is `slice(10, 20)`. A page past the end is empty, while `count` stays
  // the total of all matches. Only the places on the page are described.
  const data = places.slice((page_index - 1) * page_size, page_index * page_size).map(show);
  return { status: 'success', object: { data: { count: places.length, data } } };
}

/** Where to look: around the asker, unless they name a city that they are not in. */
function centreFor(region: string, location: Point | undefined): Point | undefined {
  // Comparing by prefix lets 成都 match 成都市. With neither region nor location this returns
  // undefined, which the caller must refuse.
  if (!region || (location && findDistrict(location).city.startsWith(region))) return location;
  return majorCities().find(({ name }) => name.startsWith(region))?.point;
}

export const searches = {
  'qorlbs_tencent_address.inverse_analysis': forAll({ location: pointAsText }, ({ location }) => ({
    status: 'success',
    object: describePoint(location),
  })),

  'qorlbs_tencent_search.surround_recommend_explore': forAll(
    { boundary: circleAsText, ...pageArgs },
    ({ boundary: { centre, radius }, ...page }) =>
      answer(placesAround(centre, radius), page, (place) => describe(place, centre)),
  ),

  'qorlbs_tencent_search.surround_search': forAll(
    { keyword: keywordArg, boundary: circleAsText, ...pageArgs },
    ({ keyword, boundary: { centre, radius }, ...page }) =>
      answer(placesAround(centre, radius).filter(matches(keyword)), page, (place) => describe(place, centre)),
  ),

  'qorlbs_tencent_search.suggestion': forAll(
    { keyword: keywordArg, region: arg.text, location: arg.optional(pointAsText), ...pageArgs },
    ({ keyword, region, location, ...page }) => {
      const centre = centreFor(region, location);
      if (!centre) return refuse(region ? '暂不支持该城市' : '请提供城市或坐标');
      // The circle may reach over a city's border, so a named region has to be checked again for
      // each place.
      const places = placesAround(centre, WIDEST_RADIUS)
        .filter(matches(keyword))
        .filter(({ point }) => !region || findDistrict(point).city.startsWith(region));
      return answer(places, page, (place) => {
        // Distances are measured from the asker even when the search was moved to another city.
        // The fields of `ad_info` are spread onto the place itself, so `city` is read there and
        // not one level down.
        const { ad_info, ...described } = describe(place, location ?? centre);
        return { ...described, ...ad_info };
      });
    },
  ),
} satisfies Methods;
