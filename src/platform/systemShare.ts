import { Share } from 'react-native';

export interface SharedText {
  message: string;
  url: string;
}

/** The system's own share sheet. It takes one text only, so a link that the message lacks is put behind it. */
export async function systemShare({ message, url }: SharedText): Promise<void> {
  await Share.share({ message: message.includes(url) ? message : `${message} ${url}`.trim() });
}
