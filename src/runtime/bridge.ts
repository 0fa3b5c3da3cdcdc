/*
 * Lets native pages reach device operations by name. The constructor keeps the app, and its
 * current vyk is read at the moment of each request, while sharing, login and storage go to their
 * own modules. An operation that is added here or in the mixed-in table is reachable through the
 * same lookup at once.
 */
import { siteuserLogin } from '../net/session';
import { amapGetCurrentPositionSignIn } from './amapLocation';
import { getAppUser } from './appUser';
import { deviceOperations } from './deviceOperations';
import type { LocationQuestion } from './functions/location';
import { pageStorage } from './functions/pageStorage';
import type { DarurVykAppProxy } from './proxy';
import { mixin } from './runtimeApi';
import { shareToWechat } from './shareToWechat';

const DeviceOperations = mixin(deviceOperations);

/** What native pages ask of the device beyond the runtime functions; `call` reaches each operation by its name. */
export class DarurBridgeProxy extends DeviceOperations {
  constructor(private readonly app: DarurVykAppProxy) {
    super();
  }

  async call<Answer>(name: string, options: Record<string, unknown> = {}): Promise<Answer> {
    if (name.startsWith('_')) return undefined as Answer;
    // Names that every object inherits, such as "constructor" or "toString", would otherwise be
    // found as functions and run. They end in the same rejection as an unknown name, while a
    // leading underscore answers undefined.
    const operation = name in Object.prototype ? undefined : (this as Record<string, unknown>)[name];
    if (typeof operation !== 'function') throw new Error(`DarurBridge has no operation "${name}".`);
    return operation.call(this, options);
  }

  async echo<T>(value: T): Promise<T> {
    return value;
  }

  share(kind: string, options: Record<string, unknown>) {
    return shareToWechat(kind, options);
  }

  login(siteuserToken: string) {
    return siteuserLogin(siteuserToken);
  }

  clearStorage(): void {
    void pageStorage.clearStorage();
  }

  navigateBack(): void {
    this.app.vyk.navigateBack();
  }

  /** Always asks for the authorisation, also when an app user is known already. */
  getAppUser() {
    return getAppUser({ isKnownEnough: false });
  }

  async amapGetCurrentPositionSignIn(question: LocationQuestion) {
    return amapGetCurrentPositionSignIn(question, this.app.vyk.ask);
  }
}
