export { pictureActions, pictureFields, previewPictures, type PicturesState } from './pictureActions';
export { PictureTiles } from './PictureTiles';
