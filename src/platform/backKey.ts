import { BackHandler } from 'react-native';

/** While something lies over the page, the back key closes that and leaves the page alone. Returns how to end it. */
export function onBackKey(close: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    close();
    return true;
  });
  return () => subscription.remove();
}
