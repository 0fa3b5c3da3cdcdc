/*
 * Describes the app's settings and this release as records, with their ids and versions taken from
 * the constants and the settings. The release contains the settings both by id and as a whole
 * object. The start-up reads its launch style from here.
 */
import { RELEASE_ID, RELEASE_VERSION } from './constants';
import { settings } from './settings';

/**
 * All of it is optional, and this release sets none of it, so whoever reads a field needs a
 * default, as the start-up has for the splash screen's delay.
 */
interface LaunchStyle {
  forceAgreeAgreement?: boolean;
  disableAutoLaunch?: boolean;
  splashScreenDelay?: number;
  loadingViewBackgroundColor?: string;
  loadingColor?: string;
  termsViewBackgroundColor?: string;
  errorViewBackgroundColor?: string;
  errorTextColor?: string;
}

interface TermsStyle {
  titleText?: string;
  cancelButtonText?: string;
  confirmButtonText?: string;
  modalBackgroundColor?: string;
  modalTextColor?: string;
  cancelButtonTextColor?: string;
  cancelButtonBackgroundColor?: string;
  confirmButtonBackgroundColor?: string;
  confirmButtonTextColor?: string;
  maskBackgroundColor?: string;
}

interface ThemeColors {
  primary?: string;
  background?: string;
  card?: string;
  text?: string;
  border?: string;
  notification?: string;
}

/**
 * The literal below sets only the primary theme colour and is cast to this type, so that the parts
 * left out can still be read, as undefined.
 */
interface AppSettingsData {
  launchStyle?: LaunchStyle;
  termsStyle?: TermsStyle;
  themeColors?: ThemeColors;
  backBehavior?: 'firstRoute' | 'initialRoute' | 'order' | 'history' | 'none';
  szcodeAppSettingsID?: number;
}

export const appSettings = {
  id: 397,
  company_id: settings.companyId,
  name: 'Rovaly',
  package_name: settings.packageName,
  platform: 'android',
  background_color: '#ffffff',
  is_active: true,
  data: { themeColors: { primary: '#ff6600' } } as AppSettingsData,
};

export const appRelease = {
  id: RELEASE_ID,
  version: RELEASE_VERSION,
  platform: 'android',
  channel: settings.releaseChannel,
  state: 'pending',
  is_active: true,
  company_id: settings.companyId,
  page_id: settings.pageId,
  appsettings_id: appSettings.id,
  _appsettings: appSettings,
};
