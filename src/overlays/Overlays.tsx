import { StyleSheet, View } from 'react-native';
import { OverlayHost, setOverlays } from '../runtime/views/OverlayHost';
import { CustomShowModalSibling } from './CustomShowModalSibling';
import { LoadingSibling } from './LoadingSibling';
import { ModalStackHost } from './ModalStackHost';
import { PreviewImageSibling } from './PreviewImageSibling';
import { SystemShareSibling } from './SystemShareSibling';
import { ToastSibling } from './ToastSibling';
import { VideoPlayerSibling } from './VideoPlayerSibling';
import { ZconsoleSibling } from './ZconsoleSibling';

/** Among the first three the one opened last is on top. */
function AllOverlays() {
  return (
    <>
      <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
        <LoadingSibling />
        <PreviewImageSibling />
        <CustomShowModalSibling />
      </View>
      <SystemShareSibling />
      <VideoPlayerSibling />
      <ModalStackHost />
      <ZconsoleSibling />
      <ToastSibling />
    </>
  );
}

setOverlays(AllOverlays);

/** All that is drawn above the pages, and above a page's modal while there is one. */
export const Overlays = OverlayHost;
