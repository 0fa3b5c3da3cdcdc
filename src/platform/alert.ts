import { Alert } from 'react-native';
import { withWordedText, worded } from './alertWording';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  /** Whether a tap beside the alert, or the back key, closes it. For notices: a question has its buttons. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

/** The system's own alert: above everything, and not bound to any page. */
export function systemAlert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void {
  Alert.alert(worded(title), message && worded(message), buttons?.map(withWordedText), options);
}
