import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { LegacyApiPaths, RestApiPaths } from '../../src/core/constants/api-paths.ts';
import type { Area, Visit, World } from '../routing.ts';
import { open } from '../routing.ts';
import { organisationRecord, signIn, userRecord } from '../rules/accounts.ts';
import { dueNotifications } from '../rules/notifications.ts';
import { accountOfSignOn } from './sign-on.ts';

/** Who a device belongs to, and where it is. */
export const context: Area = {
  routes: [
    open.mobile(LegacyApiPaths.GET_CONTEXT, getContext),
    open.mobile(LegacyApiPaths.LOGOUT, ({ account, store, token }) => {
      if (account) store.closeLinks(account.uid, 'data-export');
      store.endSession(token);
    }),
    open.rest('POST', RestApiPaths.GET_LOCATION_DETAILS, ({ body, ip, region }) => {
      // Nothing here knows where an address is, so the country is the one whose servers were asked.
      return { dataFetched: body.text('prevIP', '') !== ip, newIP: ip, country: region };
    }),
  ],
};

const updateOptional = 1;
const available = 2;

function getContext(call: Visit): unknown {
  const { account, store, world } = call;
  const AppAccess = hasUpdate(world) ? updateOptional : available;
  if (!account) {
    const member = accountOfSignOn(call);
    return member ? { ...signIn(call, member), AppAccess } : { User: null, Installation: null, Token: '', AppAccess };
  }
  call.notifications.push(...dueNotifications(store, account));
  return {
    User: userRecord(store, account, call.token),
    Installation: organisationRecord({ store, account }),
    Token: call.token,
    AppAccess,
  };
}

/** A newer application is offered while it lies in the data folder's "update" with its signature. */
function hasUpdate({ updateDir }: World): boolean {
  return ['main.js', 'main.js.sig'].every((file) => updateDir && existsSync(join(updateDir, 'app', file)));
}
