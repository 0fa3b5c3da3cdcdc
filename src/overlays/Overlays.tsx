import type { ComponentType } from 'react';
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

// A module is evaluated at its first use, and an overlay listens from then on. Naming them here, and not only where
// they are drawn, has them all listen before any page is drawn.
const lastOpenedOnTop = [LoadingSibling, PreviewImageSibling, CustomShowModalSibling];
const aboveThose = [SystemShareSibling, VideoPlayerSibling, ModalStackHost, ZconsoleSibling, ToastSibling];

const draw = (Overlay: ComponentType, index: number) => <Overlay key={index} />;

function AllOverlays() {
  return (
    <>
      <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
        {lastOpenedOnTop.map(draw)}
      </View>
      {aboveThose.map(draw)}
    </>
  );
}

setOverlays(AllOverlays);

/** All that is drawn above the pages, and above a page's modal while there is one. */
export const Overlays = OverlayHost;
