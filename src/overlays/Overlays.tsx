import { StyleSheet, View } from 'react-native';
import { CustomShowModalSibling } from './CustomShowModalSibling';
import { LoadingSibling } from './LoadingSibling';
import { PreviewImageSibling } from './PreviewImageSibling';
import { SystemShareSibling } from './SystemShareSibling';
import { ToastSibling } from './ToastSibling';

/** All that is drawn above the pages, once for the whole run. Among the first three the one opened last is on top. */
export function Overlays() {
  return (
    <>
      <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
        <LoadingSibling />
        <PreviewImageSibling />
        <CustomShowModalSibling />
      </View>
      <SystemShareSibling />
      <ToastSibling />
    </>
  );
}
