import { ApiEndpoints } from '../api/api-session';
import { settings } from '../settings';
import { readSignOn } from './sign-on-address';

describe('readSignOn', () => {
  beforeEach(() => {
    Object.assign(ApiEndpoints, { API_1: 'https://mobile.velnora.example/', API_2: 'https://rest.velnora.example/api/' });
    settings.signOnHosts = ['app.velnora.example'];
  });

  const partner = 'https://partner.example/sign-on?x=1';
  it.each([
    ['https://mobile.velnora.example/oauth/success/?token=abc', 'abc'],
    ['https://rest.velnora.example/x/oauth/success/?a=1&token=abc%23tail?token=no#token=no', 'abc'],
    ['https://partner.example/oauth/success/?token=abc', 'abc'],
    ['https://app.velnora.example/oauth/success/', ''],
    ['http://app.velnora.example/oauth/success/?token=abc', null],
    ['https://other.example/oauth/success/?token=abc', null],
    ['https://partner.example@other.example/oauth/success/?token=abc', null],
    ['https://partner.example/?next=/oauth/success/&token=abc', null],
    ['/oauth/success/?token=abc', null],
    ['', null],
  ])('reads %s', (address, token) => {
    expect(readSignOn(address, partner)?.token ?? null).toBe(token);
  });

  it('trusts this machine without encryption', () => {
    const page = 'http://localhost:4200/partner';
    expect(readSignOn('http://localhost:4200/oauth/success/?token=abc', page)).toEqual({ token: 'abc' });
  });
});
