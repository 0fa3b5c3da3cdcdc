/*
 * Answers the app's calls about its own registration and login, and about a single charge.
 * Successful replies other than the charge's carry the installation and the site state. Both
 * follow from the caller that was identified before the handler ran. A token is handed back
 * through the login call, which ties it to the installation; from then on the two together name
 * the person.
 */
import type { Installation } from '../accounts.ts';
import { refuse } from '../records/index.ts';
import { chargeTable } from '../payments/charges.ts';
import { describeCharge } from '../payments/paymentApps.ts';
import { buildSiteState } from '../siteState.ts';
import type { EndpointContext, Endpoints } from './endpoint.ts';
import { translationsFor } from './ctransitem.ts';

const stateOf = ({ settings, credentials }: EndpointContext, siteuser: EndpointContext['caller']['siteuser']) =>
  buildSiteState(settings, siteuser, credentials.root);

/** The caller's registration as it should be stored now: a new one where the backend no longer knows the old. */
function currentInstallation({ caller, accounts, settings, credentials }: EndpointContext): Installation {
  // Each call without a known id makes another registration, so a handler should call this once
  // and reuse the result.
  if (!caller.installationId) return accounts.register({});
  const installation = { company_id: settings.companyId, installation_id: caller.installationId };
  // The token goes back only while it names a person, so a lapsed one is missing from what is to
  // be stored.
  return caller.siteuser ? { ...installation, siteuser_token: credentials.token } : installation;
}

export const darur: Endpoints = {
  'get/darur/get_darur_charge_data': ({ charge_id }: { charge_id?: unknown }, { caller, records }) => {
    // An id that isn't a number is looked up as 0 instead of NaN; "12" is looked up as 12.
    const order = records.get(chargeTable, Number(charge_id) || 0);
    // Somebody else's order gets the same answer as a missing one, so the reply doesn't tell which
    // ids exist.
    if (!order || order.data.siteuser_id !== caller.siteuser?.id) return refuse('订单不存在');
    return { status: 'success', object: describeCharge(records, order) };
  },

  'post/darur/register': (kwargs: { system_info?: unknown }, context) => ({
    status: 'success',
    installation: context.accounts.register(kwargs.system_info),
    zstore_state: stateOf(context, null),
  }),

  'post/darur/launch': (_kwargs, context) => {
    const { caller, credentials, settings } = context;
    // A known device with a lapsed token is stale too, and gets its old id back without a token.
    return {
      status: 'success',
      refresh_installation: caller.isStale,
      installation: currentInstallation(context),
      zstore_state: stateOf(context, caller.siteuser),
      ctrans_data: translationsFor(context.content, credentials.lang),
      update_version: settings.updateVersion || undefined,
      release_channel: settings.releaseChannel || undefined,
    };
  },

  'post/darur/get_installation_detail': (_kwargs, context) => {
    const { accounts, caller, settings } = context;
    // Kept for the whole reply: for a new device `caller.installationId` is null, and a second
    // call would register a second one.
    const stored = currentInstallation(context);
    return {
      status: 'success',
      installation_store: stored,
      zstore_state: stateOf(context, caller.siteuser),
      installation: { id: accounts.deviceOf(stored.installation_id)?.id },
      appsettings: { package_name: settings.packageName, data: {} },
      // The company hands the app out itself, so updates come from here and not from a market.
      release: { channel: 'self' },
      update_version: settings.updateVersion || undefined,
    };
  },

  'post/darur/login_by_token': ({ siteuser_token }: { siteuser_token?: unknown }, context) => {
    const { accounts, caller, settings } = context;
    if (!caller.installationId) return refuse('设备未注册，请重新打开应用');
    const accepted = typeof siteuser_token === 'string' && accounts.login(caller.installationId, siteuser_token);
    // The context's caller dates from before the token was tied to this device, so the person is
    // looked up anew. A closed account's token can pass `login`, but yields nobody here and is
    // refused.
    const { siteuser } = accepted ? accounts.identify(caller.installationId, siteuser_token) : { siteuser: null };
    if (!accepted || !siteuser) return refuse('登录已失效，请重新登录');
    return {
      status: 'success',
      installation: { company_id: settings.companyId, installation_id: caller.installationId, siteuser_token },
      zstore_state: stateOf(context, siteuser),
    };
  },

  'post/darur/logout': (_kwargs, context) => {
    const { accounts, caller, settings } = context;
    // The installation's id is no secret: only its token ends the login. A token that has lapsed leaves nothing to end.
    if (caller.installationId && caller.siteuser) accounts.logout(caller.installationId);
    const installation = caller.installationId
      ? { company_id: settings.companyId, installation_id: caller.installationId }
      : accounts.register({});
    return { status: 'success', installation, zstore_state: stateOf(context, null) };
  },
};
