import { onePictureUpload } from '../pictures/onePictureUpload';

/** A person's picture is cropped before it is uploaded. */
export const avatarUpload = { ...onePictureUpload, darurAllowsEditing: true } as const;
