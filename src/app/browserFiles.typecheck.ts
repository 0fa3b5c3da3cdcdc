/**
 * Never run: the type check reads it, and fails when what a browser gets in place of a phone's file lacks one of its
 * exports, or has it in another form. One line a pair.
 */
type Fits<Phone, Browser extends Phone> = [Phone, Browser];

/**
 * The comparison lies in the constraint of `Fits`: each line compiles only if the browser's module
 * can stand in for the phone's. If wifi exported a function that wifi.web lacks, the line of that
 * pair would fail. Exports that only the twin has are allowed. Types are erased, so none of these
 * modules is loaded. A new twin needs a line here, with the phone's file first, or
 * browserFiles.test.ts fails. That test searches for the plain text, so the path has to start at
 * '../', stand in single quotes and leave out the extension, even for a file in this folder.
 */
export type Pairs = [
  Fits<typeof import('../app/everyTouch'), typeof import('../app/everyTouch.web')>,
  Fits<typeof import('../config/site'), typeof import('../config/site.web')>,
  Fits<typeof import('../navigation/shellLinks'), typeof import('../navigation/shellLinks.web')>,
  Fits<typeof import('../overlays/SystemAlertHost'), typeof import('../overlays/SystemAlertHost.web')>,
  Fits<typeof import('../overlays/videoPlayer/Slider'), typeof import('../overlays/videoPlayer/Slider.web')>,
  Fits<typeof import('../platform/GestureRoot'), typeof import('../platform/GestureRoot.web')>,
  Fits<typeof import('../platform/animation'), typeof import('../platform/animation.web')>,
  Fits<typeof import('../platform/backKey'), typeof import('../platform/backKey.web')>,
  Fits<typeof import('../platform/codeReader'), typeof import('../platform/codeReader.web')>,
  Fits<typeof import('../platform/device'), typeof import('../platform/device.web')>,
  Fits<typeof import('../platform/documents'), typeof import('../platform/documents.web')>,
  Fits<typeof import('../platform/downloads'), typeof import('../platform/downloads.web')>,
  Fits<typeof import('../platform/exitApp'), typeof import('../platform/exitApp.web')>,
  Fits<typeof import('../platform/fastStore'), typeof import('../platform/fastStore.web')>,
  Fits<typeof import('../platform/formFile'), typeof import('../platform/formFile.web')>,
  Fits<typeof import('../platform/location'), typeof import('../platform/location.web')>,
  Fits<typeof import('../platform/newVersion'), typeof import('../platform/newVersion.web')>,
  Fits<typeof import('../platform/openedPath'), typeof import('../platform/openedPath.web')>,
  Fits<typeof import('../platform/permissions'), typeof import('../platform/permissions.web')>,
  Fits<typeof import('../platform/photoAlbum'), typeof import('../platform/photoAlbum.web')>,
  Fits<typeof import('../platform/randomBytes'), typeof import('../platform/randomBytes.web')>,
  Fits<typeof import('../platform/systemBars'), typeof import('../platform/systemBars.web')>,
  Fits<typeof import('../platform/systemShare'), typeof import('../platform/systemShare.web')>,
  Fits<typeof import('../platform/textFile'), typeof import('../platform/textFile.web')>,
  Fits<typeof import('../platform/wifi'), typeof import('../platform/wifi.web')>,
  Fits<typeof import('../runtime/WebPage'), typeof import('../runtime/WebPage.web')>,
  Fits<typeof import('../runtime/openTab'), typeof import('../runtime/openTab.web')>,
  Fits<typeof import('../runtime/views/GridView'), typeof import('../runtime/views/GridView.web')>,
  Fits<typeof import('../runtime/views/RefreshArea'), typeof import('../runtime/views/RefreshArea.web')>,
  Fits<typeof import('../runtime/views/pressBySpace'), typeof import('../runtime/views/pressBySpace.web')>,
  Fits<typeof import('../runtime/views/useKeyboardReach'), typeof import('../runtime/views/useKeyboardReach.web')>,
  Fits<typeof import('../runtime/views/useMouseDrag'), typeof import('../runtime/views/useMouseDrag.web')>,
  Fits<typeof import('../webview/PageFrame'), typeof import('../webview/PageFrame.web')>,
  Fits<typeof import('../widgets/map/MapFrame'), typeof import('../widgets/map/MapFrame.web')>,
];
