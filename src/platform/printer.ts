import { requireOptionalNativeModule } from 'expo';

/** What web pages use of the printer; its arguments pass through unread. */
interface PrinterModule {
  getBondedDevices(callback: (names: string[]) => void): void;
  print(first: unknown, second: unknown, callback: (status: unknown, message: unknown) => void): void;
  show(first: unknown, second: unknown): void;
}

/** Nothing in builds without the module. */
export const Printer = requireOptionalNativeModule<PrinterModule>('Printer');
