import { qiniu } from '../../../runtime/filters';
import { colors } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Image, Swiper } from '../../../runtime/views';

/** Stored pictures across the page, which turn by themselves in a loop. `height` is in design pixels. */
export function Carousel({ pictures, height }: { pictures: readonly string[]; height: number }) {
  const { pm } = usePage();
  const size = { width: '100%', height: pm(height), backgroundColor: colors.placeholder } as const;
  return (
    <Swiper
      data={pictures}
      autoplay
      autoplayDelay={3}
      autoplayLoop
      style={size}
      renderItem={({ item }) => <Image source={qiniu(item, `e,640,${height * 2}`)} mode="aspectFill" style={size} />}
    />
  );
}
