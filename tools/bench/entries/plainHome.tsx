/*
 * Replays the recorded requests in the browser and draws the home page from whatever has been
 * answered so far. `useReplies` keeps the results by the `action` in their address, and
 * `PlainHome` picks its four lists from there by name. Each reply causes a new drawing, so the
 * sections fill one by one and in no fixed order. The requests must be on `globalThis` before this
 * module loads.
 */
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { RecordedRequest } from '../recordRequests';
import { BriefCard, picture, type PlainCar } from './plainCard';

/*
 * The home page as somebody would write it with React Native alone: the same cards, pictures and requests, each request
 * sent as soon as the one that led to it in the app is answered.
 */

interface Replies {
  'app_menu_admin.list'?: { objects: { id: number; data: { icon: string; name: string } }[] };
  'promo_car_admin.list'?: { id: number; img: string; series_name: string; price: number }[];
  'car_info_admin.list'?: { objects: PlainCar[] };
  'qorads_web.list'?: { objects: { data: { key: string } }[] };
}

const { recordedRequests } = globalThis as unknown as { recordedRequests: RecordedRequest[] };
/**
 * Titles of 44 on a screen 320 wide become 53.625 at 390.
 */
const scale = 390 / 320;

function useReplies(): Replies {
  const [replies, setReplies] = useState<Replies>({});
  useEffect(() => {
    // Holds the promise of each request at the same index as in `recordedRequests`, which is what
    // `after` refers to.
    const answers: Promise<void>[] = [];
    for (const { method, url, headers, body, after } of recordedRequests) {
      const send = async () => {
        // `send` runs up to its first `await` before its own promise is pushed, so `after` has to
        // name an earlier request; for any other index this would wait for nothing. If the earlier
        // request fails, this one is not sent.
        if (after !== null) await answers[after];
        const response = await fetch(url, { method, headers, body });
        const { result } = await response.json();
        // A recorded address may be relative, and `URL` cannot read one without a base.
        const action = new URL(url, location.origin).searchParams.get('action') ?? '';
        // Merges into the latest state, since several requests are under way at once: the
        // `replies` of the first drawing is still empty, and spreading that would wipe out what
        // others have brought. Of two replies with the same action, the later one stays.
        setReplies((known) => ({ ...known, [action]: result }));
      };
      answers.push(send());
    }
  }, []);
  return replies;
}

function PlainHome() {
  const replies = useReplies();
  const menus = replies['app_menu_admin.list']?.objects ?? [];
  const promotions = replies['promo_car_admin.list'] ?? [];
  const cars = replies['car_info_admin.list']?.objects ?? [];
  // Takes the first advertisement, or undefined as long as there is none.
  const [ad] = replies['qorads_web.list']?.objects ?? [];
  // The box around the advertisement has its full size from the start, so the sections below do
  // not jump when the picture comes.
  return (
    <ScrollView style={styles.page}>
      <Text style={styles.title}>首页</Text>
      <View style={styles.menus}>
        {menus.map(({ id, data }) => (
          <Pressable key={id} style={styles.menu}>
            <Image source={picture(data.icon, 120, 120)} style={styles.menuIcon} />
            <Text style={styles.menuText}>{data.name}</Text>
          </Pressable>
        ))}
      </View>
      <View style={styles.ad}>{ad && <Image source={picture(ad.data.key, 960, 390)} style={styles.ad} />}</View>
      <Text style={styles.title}>限时促销车辆</Text>
      <ScrollView horizontal>
        {promotions.map(({ id, img, series_name: name, price }) => (
          <Pressable key={id} style={styles.promotion}>
            <Image source={picture(img, 260, 160)} style={styles.promotionPicture} />
            <Text style={styles.series}>{name}</Text>
            <Text style={styles.price}>{`${price / 10_000}万元`}</Text>
          </Pressable>
        ))}
      </ScrollView>
      <Text style={styles.title}>精选车源</Text>
      {cars.map((car) => (
        <BriefCard key={car.id} car={car} />
      ))}
    </ScrollView>
  );
}

/**
 * On a page 390 wide the padding leaves 366 for the menus, just enough for five of 73 in a row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f5f5f5' },
  title: { height: 44 * scale, lineHeight: 44 * scale, paddingHorizontal: 12, fontSize: 19, fontWeight: 'bold' },
  menus: { flexDirection: 'row', flexWrap: 'wrap', padding: 12, backgroundColor: '#fff' },
  menu: { width: 73, height: 61, alignItems: 'center' },
  menuIcon: { width: 36, height: 36 },
  menuText: { fontSize: 13 },
  ad: { width: 390, height: 158 },
  promotion: { width: 158, height: 158, marginLeft: 10, borderRadius: 10, backgroundColor: '#f7f8fa' },
  promotionPicture: { width: 158, height: 97 },
  series: { fontSize: 17, fontWeight: 'bold', color: '#1c1c1e' },
  price: { fontSize: 16, fontWeight: 'bold', color: '#ff6600' },
});

registerRootComponent(PlainHome);
