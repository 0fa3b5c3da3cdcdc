/*
 * Builds a stock of sample cars on top of the seeded catalogue and stores. seedCars walks through
 * the offers city by city and hands them to addCar, which draws a car's traits, derives age,
 * mileage, price and loan from them, and stores the car with its technical record and equipment
 * flags. Afterwards promotions are made from cars on sale and surplus models are dropped. The
 * draws come from the seeder's one random source, so adding or moving a draw changes the values
 * that follow.
 */
import { days, later, toMillis } from '../../clock.ts';
import { carScales, emissions, energyTypes, gearboxes, keyOf } from '../catalogue/traits.ts';
import { monthlyPayment, paymentRatios, stages } from './loanTerms.ts';
import { promotionTable, carTable, carDetailTable, equipmentTable, type Car } from './tables.ts';
import { bodies, paints } from '../catalogue/sampleBrands.ts';
import { designOf, listOffers, type Offer } from '../catalogue/sample.ts';
import { modelTable } from '../catalogue/tables.ts';
import { equipmentOf } from './sampleEquipment.ts';
import { carPictures } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { cities, listPlaces, provinceOf } from '../stores/sample.ts';
import type { City, Places } from '../stores/sample.ts';

const toHundreds = (amount: number) => Math.round(amount / 100) * 100;

/**
 * The keys follow the order of carTable's car_status choices, so key_2 is 已售出; a reordered list
 * there needs the same change here.
 */
const statuses = {
  awaiting: 'key_0',
  onSale: 'key_1',
  sold: 'key_2',
  stopped: 'key_3',
  down: 'key_4',
  locked: 'key_5',
} as const;
type Status = keyof typeof statuses;

/** Ages, and with them mileages and prices, are counted up to this day, so that the stock is the same on every day. */
const appraised = '2026-12-24T18:00';

/** In years, to one decimal. */
const ageOf = (registered: string) => Math.round((toMillis(appraised) - toMillis(registered)) / days(36.525)) / 10;

const vinLetters = 'ABCDEFGHJKLMNPRSTUVWXYZ0123456789';

function addCar(seeder: Seeder, offer: Offer, city: City, places: Places, isNew: boolean, status: Status): Car {
  const { random } = seeder;
  const { brand, series, model } = offer;
  const paint = pickPaint(seeder);

  // A used car was registered at some time in its model year or the year after, but not before it was listed.
  const registered = `${model.year + (random.chance(0.3) ? 1 : 0)}-${String(random.whole(1, 12)).padStart(2, '0')}-${String(random.whole(1, 28)).padStart(2, '0')}T00:00:00.000000`;
  // Used cars are registered at least 150 days before appraised, so by 2026-07-27. Both strings
  // start with year, month and day, so < compares them as dates: 2026-11-05 is too late and
  // becomes 2026-07-27.
  const latest = later(days(-150), appraised);
  const first_date = isNew
    ? '1970-01-01T00:00:00.000000'
    : registered < latest
      ? registered
      : `${latest.slice(0, 10)}T00:00:00.000000`;
  // ageOf would count a new car's 1970 date as some 57 years, so new cars are set to 0.
  const car_age = isNew ? 0 : ageOf(first_date);
  const mileage = isNew
    ? random.whole(3, 60)
    : toHundreds(car_age * random.between(5500, 15500) + random.between(600, 3000));
  // A new car keeps 92 to 100 percent of the model's price. A used one falls to 86 percent at once
  // and loses 11.5 percent of the rest each year: after 5 years about 0.467 is left, which the
  // last factor spreads by a few percent.
  const kept = isNew ? random.between(0.92, 1) : Math.max(0.12, 0.86 * 0.885 ** car_age) * random.between(0.92, 1.06);
  const price = Math.max(toHundreds(model.price * kept), 6800);

  const pictures = carPictures(series.body, paint.key, designOf(series, offer.design), random.whole(0, 5));
  const ratio = random.pick([0, 0, 0, 1, 1, 2, 3]);
  const stage = random.pick([1, 2, 2, 3, 0]);
  // (ratio + 1) / 10 matches the label at that position: ratio 1 is 首付20%, so a price of 100000
  // gives 20000 down and 80000 to borrow. Over 36期 monthlyPayment makes that 2434 a month.
  const first_price = (price * (ratio + 1)) / 10;
  const is_check = isNew || random.chance(0.85);
  const score = Math.round(random.between(isNew ? 46 : 38, 50)) / 10;

  // transfer_num is limited by age: at 2 years a picked 4 becomes ceil(2 / 1.5) = 2. image,
  // is_onsale and sold_at are absent because carRules computes them.
  const formData = {
    name: `${brand.name} ${series.name} ${model.name}`,
    brand_uuid: offer.uuids.brand,
    series_uuid: offer.uuids.series,
    models_uuid: offer.uuids.models,
    car_type: isNew ? 'key_0' : 'key_1',
    first_date,
    mileage,
    transfer_num: isNew ? 0 : Math.min(random.pick([0, 0, 0, 0, 1, 1, 1, 2, 2, 3, 4]), Math.ceil(car_age / 1.5)),
    province_regions_uuid: places.regions.get(provinceOf(city.code)),
    city_regions_uuid: places.regions.get(city.code),
    district_regions_uuid: places.regions.get(city.district),
    car_color: paint.name,
    vin: Array.from({ length: 17 }, () => random.pick([...vinLetters])).join(''),
    license_plate: isNew
      ? ''
      : `${city.plate}·${Array.from({ length: 5 }, () => random.pick([...vinLetters])).join('')}`,
    car_imgs: pictures,
    check_report: [],
    is_activity: random.chance(0.5),
    is_check,
    is_hot: random.chance(0.22),
    is_score: is_check && random.chance(0.75),
    score,
    energy_type: keyOf(energyTypes, series.energy),
    data_source: isNew ? 'key_2' : random.pick(['key_0', 'key_0', 'key_1'] as const),
    car_status: statuses[status],
    audit_status: status === 'awaiting' ? 'key_0' : 'key_1',
    audit_reason: '',
    store4s_info_uuid: isNew ? places.dealers.get(city.code) : null,
    store_info_uuid: places.stores.get(city.code),
    price,
    first_price,
    payment_ratio: keyOf(paymentRatios, paymentRatios[ratio]),
    by_stages: keyOf(stages, stages[stage]),
    month_price: Math.round(monthlyPayment(price - first_price, Number.parseInt(stages[stage], 10))),
    registration_fee: random.pick([300, 500, 680]),
    closing_cost: isNew ? 0 : random.pick([500, 800, 1200]),
    instalment: price > 20000 && random.chance(0.85),
    fine_work: score >= 4.6 && random.chance(0.8),
    car_age,
    car_scale: keyOf(carScales, series.scale),
    gearbox: keyOf(gearboxes, model.gearbox),
    emission: keyOf(emissions, model.emission),
    seats: series.seats,
    cylinders: model.engine?.cylinders ?? 0,
    model_year: model.year,
  };
  // The exponent leans towards recent days: a draw of 0.5 gives about 15.2 days ago and not 20.
  // Car, details and equipment are written within one at, so they share its moment.
  return seeder.at(seeder.daysAgo(random.next() ** 1.4 * 40 + 0.05), () => {
    const car: Car = seeder.staff.run('car_info_admin.create', { formData }).object;
    addDetails(seeder, offer, car.uuid);
    addConfig(seeder, offer, car.uuid);
    return car;
  });
}

/**
 * The weights add up to 102, so a draw of 0.3 leaves 30.6; white takes 24, and black brings the
 * remaining 6.6 below 0 and is chosen. find must walk in order, as its test changes left. The
 * first paint stands in if rounding leaves nothing below 0.
 */
function pickPaint({ random }: Seeder) {
  let left = random.next() * paints.reduce((sum, { weight }) => sum + weight, 0);
  return paints.find(({ weight }) => (left -= weight) < 0) ?? paints[0];
}

const emissionStandards = { 国四: '国IV', 国五: '国V', 国六: '国VI b', 新能源: '零排放' } as const;

/**
 * The first match wins, so body goes before price and price before the coupe test: 寒锋, a coupe at
 * 669000, is 适时四驱 and not 后轮驱动.
 */
const driveOf = ({ series, model }: Offer) => {
  if (series.body === 'offroad') return '分时四驱';
  if (series.body === 'pickup') return model.price > 150000 ? '分时四驱' : '后轮驱动';
  if (series.price > 300000) return series.energy === '纯电动' ? '双电机四驱' : '适时四驱';
  return series.body === 'coupe' || (series.energy === '纯电动' && series.price > 180000) ? '后轮驱动' : '前轮驱动';
};

function addDetails(seeder: Seeder, offer: Offer, carUuid: string): void {
  const { brand, series, model, design } = offer;
  const body = bodies[series.body];
  const stretch = {
    微型车: 0.97,
    小型车: 0.94,
    紧凑型车: 0.98,
    中型车: 1.01,
    中大型车: 1.06,
    SUV: 1,
    MPV: 1,
    跑车: 1,
    皮卡: 1,
  }[series.scale];
  // Each series has measures of its own, and every car of it the same ones.
  const own = ((design * 37) % 11) * 4 - 20;
  // own runs from -20 to 20 in steps of 4 and counts double for the length; height is not
  // stretched. 晴岚 is design 1, so own is -4 and the sedan's 4780, 1840, 1465, 2780 become 4676,
  // 1799, 1461, 2720 at stretch 0.98.
  const [length, width, height, wheelbase] = body.size.map(
    (size, index) => Math.round(size * (index === 2 ? 1 : stretch)) + (index === 0 ? own * 2 : own),
  );
  const weight = Math.round((body.weight * stretch + (model.range > 200 ? 290 : model.range > 0 ? 180 : 0)) / 5) * 5;
  const rim = series.price < 80000 ? 15 : series.price < 150000 ? 17 : series.price < 300000 ? 18 : 20;
  const tyre = `${185 + (rim - 15) * 10}/${rim > 18 ? 45 : rim > 16 ? 55 : 60} R${rim}`;
  const power = model.engine
    ? `${model.engine.label} ${model.engine.horsepower}马力`
    : `纯电动 ${120 + design * 4}马力`;

  // Most of these fields are text, so numbers are turned to strings. Gears tell three cases apart:
  // above 1 they are named, 1 is a single-speed drive and 0 is written 无级. At 1450 kg and 4
  // cylinders nedczhyh comes out as 6.6.
  seeder.add(carDetailTable, {
    car_info_uuid: carUuid,
    manufacturer: `${brand.name}汽车`,
    is_import: 'key_0',
    market_date: `${model.year - 1}.${String((design % 9) + 3).padStart(2, '0')}`,
    brand_name: brand.name,
    series_name: series.name,
    name: model.name,
    year: `${model.year}款`,
    gearbox:
      model.gears > 1
        ? `${model.gears}挡${model.gearbox}`
        : model.gearbox === '无级变速'
          ? 'CVT无级变速'
          : model.gearbox,
    geartype: {
      手动: '手动变速箱(MT)',
      自动: '自动变速箱(AT)',
      双离合: '湿式双离合(DCT)',
      无级变速: '无级变速箱(CVT)',
      电动单速: '固定齿比变速箱',
    }[model.gearbox],
    gearnum: model.gears > 0 ? String(model.gears) : '无级',
    engine_model: power,
    driven_type: driveOf(offer),
    displacement_ml: model.engine ? String(model.engine.millilitres) : '-',
    rlxs: series.energy,
    nedczhyh: model.engine
      ? model.range > 0
        ? '1.6'
        : (weight / 260 + model.engine.cylinders * 0.25).toFixed(1)
      : '0',
    csjg: `${body.doors}门${series.seats}座${body.name}`,
    cms: String(body.doors),
    zws: String(series.seats),
    length: String(length),
    width: String(width),
    high: String(height),
    wheelbase: String(wheelbase),
    trackfront: String(width - 262),
    trackrear: String(width - 258),
    full_weight: String(weight),
    full_weight_max: String(weight + (series.body === 'pickup' ? 760 : series.seats * 75 + 40)),
    front_brake_type: '通风盘式',
    rear_brake_type: series.price < 90000 ? '鼓式' : '盘式',
    front_tyre_size: tyre,
    rear_tyre_size: tyre,
    body_type: body.name,
    parking_brake_type: model.year < 2017 || series.price < 80000 ? '手刹' : '电子驻车',
    version: model.version,
    effluent_standard: emissionStandards[model.emission],
    scale: series.scale,
  });
}

/** A dearer and newer car has more of everything; what a car has is the same for all cars of its model. */
function addConfig(seeder: Seeder, { series, model, design }: Offer, carUuid: string): void {
  // 晴岚 of 2020 gets 0.28 + 0.197 + 0.154 = 0.631; the cap of 0.95 holds back dear, recent cars.
  const richness = Math.min(0.95, 0.28 + series.price / 600000 + (model.year - 2013) * 0.022);
  seeder.add(equipmentTable, { car_info_uuid: carUuid, ...equipmentOf(richness, design) });
}

/** The stock: mostly used cars on sale, some new ones, and some that are sold or off sale for the pages that tell so. */
export function seedCars(seeder: Seeder): void {
  // `SEED_CARS=1000` makes a stock to measure long lists with.
  const count = Number(process.env.SEED_CARS) || 130;
  // Pairs stored models with the sample list by position, so it has to run before thinOutModels
  // removes any.
  const offers = listOffers(seeder);
  const places = listPlaces(seeder);
  const { random } = seeder;
  const cars: Car[] = [];
  const used = offers.filter(({ model }) => model.year < 2026);
  const fresh = offers.filter(({ model }) => model.year === 2026);
  const sum = cities.reduce((total, { share }) => total + share, 0);
  const turn = { used: 0, fresh: 0 };

  // Strides that share no factor with the lists' lengths walk through all models before one comes again.
  const nextUsed = () => used[(turn.used++ * 47) % used.length];
  // used holds 210 offers and fresh 44, as 青团 has no 2026 model. Changing a series' years changes
  // these lengths, and 47 and 7 must still share no factor with them.
  const nextFresh = () => fresh[(turn.fresh++ * 7) % fresh.length];

  for (const city of cities) {
    const share = Math.max(2, Math.round((count * city.share) / sum));
    for (let index = 0; index < share; index += 1) {
      const isNew = index % 10 === 1 || index % 10 === 4 || index % 10 === 7;
      cars.push(addCar(seeder, isNew ? nextFresh() : nextUsed(), city, places, isNew, 'onSale'));
    }
  }
  // The ranking of sold cars needs models that sold more than once.
  const favourites = [3, 18, 40, 139, 77, 96, 110].map((place) => used[place % used.length]);
  // The first favourite sells 7 times and the last once, 28 cars in all. They bypass nextUsed and
  // leave its turn alone.
  favourites.forEach((offer, rank) => {
    for (let sold = favourites.length - rank; sold > 0; sold -= 1)
      addCar(seeder, offer, random.pick(cities), places, false, 'sold');
  });
  for (const status of ['awaiting', 'awaiting', 'stopped', 'stopped', 'down', 'down', 'locked', 'locked'] as const) {
    cars.push(addCar(seeder, nextUsed(), cities[0], places, false, status));
  }
  seedPromotions(seeder, cars);
  // Comes last because it keeps the models that stored cars name.
  thinOutModels(seeder);
}

/** How many records the staff's pickers offer of a table. */
const PICKER_SIZE = 200;

/** Drops models of which there is no car, until a picker can name every car's. Each series keeps one at least. */
function thinOutModels({ records }: Seeder): void {
  const models = records.all(modelTable);
  const stocked = new Set(records.all(carTable).map(({ data }) => data.models_uuid));
  // The first stored model of each series is held back even if no car names it. Of the sample's
  // 254 models at most 54 go, and fewer when not enough are spare.
  const spare = [...Map.groupBy(models, ({ data }) => data.series_uuid).values()]
    .flatMap((ofSeries) => ofSeries.slice(1))
    .filter(({ uuid }) => !stocked.has(uuid));
  for (const model of spare.slice(0, Math.max(0, models.length - PICKER_SIZE))) records.remove(modelTable, model);
}

function seedPromotions(seeder: Seeder, cars: Car[]): void {
  const byCity = Map.groupBy(
    cars.filter(({ data }) => data.car_status === 'key_1' && data.is_activity && data.price! > 30000),
    ({ data }) => data.city_regions_uuid,
  );
  for (const stock of byCity.values()) {
    for (const { uuid, data, created } of stock.slice(0, 6)) {
      // 6 percent rounded to whole thousands: a car at 128000 saves 8000 and is offered at 120000.
      const saving = Math.max(1000, Math.round((data.price! * 0.06) / 1000) * 1000);
      seeder.add(
        promotionTable,
        {
          car_info_uuid: uuid,
          city_regions_uuid: data.city_regions_uuid,
          is_join: true,
          price: data.price! - saving,
          car_price: data.price,
          img: data.car_imgs[0].value,
          series_name: data.name!.split(' ').slice(0, 2).join(' '),
        },
        created,
      );
    }
  }
}
