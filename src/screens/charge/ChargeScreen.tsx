/*
 * Pays through payCharge as soon as the screen mounts, then shows the price, a spinner while busy
 * and a short success text before leaving. What payCharge answers decides the rest: undefined
 * frees the button for another try, while a string, even an empty one, goes into returnUrl. That
 * state locks the button and starts the timer which opens the next page or goes back.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text } from 'react-native';
import { getUrlParamsAsFarAsPossible } from '../../net/query';
import { useCtrans } from '../../net/translations';
import { setStatusBar } from '../../platform/systemBars';
import { colors } from '../../runtime/looks';
import { navigateBackFactory, openRoute, type ScreenNavigation } from '../../runtime/navigate';
import { Touchable } from '../../runtime/views/Touchable';
import { payCharge, type ChargeParams } from './payCharge';

interface ChargeScreenProps {
  navigation: ScreenNavigation;
  route: { params?: ChargeParams };
}

/**
 * In milliseconds; long enough for the success text to be seen.
 */
const RETURN_DELAY = 1000;

/** Takes a payment: at once when it opens, and again at each press of its button. */
export function ChargeScreen({ navigation, route }: ChargeScreenProps) {
  const { t } = useCtrans();
  const [price, setPrice] = useState('加载中...');
  // Starts true because the first payment begins on mount, so the button can't start a second one
  // beside it.
  const [isBusy, setIsBusy] = useState(true);
  /** Where to go on to, once it is paid. */
  const [returnUrl, setReturnUrl] = useState<string>();
  // Compared with undefined, not tested for truth, since "" also means paid.
  const isDisabled = isBusy || returnUrl !== undefined;

  const pay = async () => {
    try {
      const paidUrl = await payCharge(route.params ?? {}, {
        isInFront: () => navigation.isFocused(),
        showPrice: setPrice,
      });
      // Not paid; the finally below still runs and frees the button for another try.
      if (paidUrl === undefined) return;
      setPrice('支付成功，跳转中...');
      setReturnUrl(paidUrl);
    } finally {
      setIsBusy(false);
    }
  };

  // As an effect event it stays out of the dependencies, so a later render or new params don't
  // start another payment.
  const payOnOpening = useEffectEvent(pay);
  useEffect(() => {
    setStatusBar({ icons: 'dark', backgroundColor: colors.white });
    void payOnOpening();
  }, []);

  // A user who leaves before the time is up stays where they went.
  useEffect(() => {
    if (returnUrl === undefined) return undefined;
    const timer = setTimeout(() => {
      // 'detail?id=5&next=a?b' gives the slug 'detail' and, joined again, the query
      // 'id=5&next=a?b'.
      const [slug, ...query] = returnUrl.split('?');
      if (!slug) navigateBackFactory(() => navigation)();
      else openRoute(navigation, slug, getUrlParamsAsFarAsPossible(query.join('?')), { redirectTo: true });
    }, RETURN_DELAY);
    return () => clearTimeout(timer);
  }, [returnUrl, navigation]);

  return (
    <ScrollView style={styles.root} contentContainerStyle={styles.content}>
      <Text style={styles.price}>{t(price)}</Text>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={t('立即支付')}
        disabled={isDisabled}
        style={({ pressed }) => [styles.button, (pressed || isDisabled) && styles.dimmed]}
        onPress={() => {
          setIsBusy(true);
          void pay();
        }}
      >
        {isBusy ? <ActivityIndicator color={colors.white} /> : <Text style={styles.buttonText}>{t('立即支付')}</Text>}
      </Touchable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: '#fafafa' },
  content: { alignItems: 'center', paddingTop: 15 },
  price: { marginTop: 100, fontSize: 24, fontWeight: 'bold', color: colors.text },
  button: {
    width: 200,
    height: 40,
    marginTop: 60,
    borderRadius: 20,
    backgroundColor: '#1677ff',
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { opacity: 0.6 },
  buttonText: { color: colors.white, fontSize: 16, lineHeight: 40, textAlign: 'center' },
});
