import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import localforage from 'localforage';
import { filter, firstValueFrom } from 'rxjs';
import { provideShared } from '../../shared/provide-shared';
import { APP_VERSION } from '../constants/app-version';
import { LocalStorageService } from './local-storage.service';
import { StorageService } from './storage.service';
import { TranslateConfigService } from './translate-config.service';

beforeEach(() => localStorage.clear());
afterEach(() => vi.restoreAllMocks());

it('reads an empty text like a missing one, in both stores', async () => {
  const local = TestBed.inject(LocalStorageService);
  local.setStorageByKey('a', '');
  local.setStorageByKey('b', 0);
  expect(['a', 'b', 'c'].map((key) => local.getStorageByKey(key, 'none'))).toEqual(['none', '0', 'none']);

  vi.stubGlobal('velnoraLibraries', { storage: { localforage } });
  const store = TestBed.inject(StorageService);
  expect(store.$isInitialized.value).toBe(false);
  await firstValueFrom(store.$isInitialized.pipe(filter((ready) => ready)));
  await Promise.all([store.setStorageByKey('a', ''), store.setStorageByKey('b', 0)]);
  expect(await Promise.all(['a', 'b', 'c'].map((key) => store.getStorageByKey<unknown>(key, 'none')))).toEqual(['none', 0, 'none']);
  vi.unstubAllGlobals();
});

it("takes the last of two cookies with one name, beside another page's that can't be decoded", () => {
  vi.spyOn(document, 'cookie', 'get').mockReturnValue('a=1; ab=2; a=x%20y; sale=50%');
  expect(TestBed.inject(LocalStorageService).getCookie('a', '')).toBe('x y');
});

it('keeps a cookie that the browser refuses for the app alone, until it expires', () => {
  const local = TestBed.inject(LocalStorageService);
  const inAnHour = new Date(Date.now() + 3_600_000);
  local.setCookie('origin', 'results/intro', inAnHour, 'velnora.example');
  expect([document.cookie, local.getCookie('origin', '')]).toEqual(['', 'results/intro']);
  local.setCookie('origin', 'library', inAnHour);
  expect([document.cookie, local.getCookie('origin', ''), localStorage.length]).toEqual(['origin=library', 'library', 0]);
  local.setCookie('origin', 'results', new Date(0), 'velnora.example');
  expect(local.getCookie('origin', 'none')).toBe('none');
});

it('shows the texts of the language, then those of the language at start, then the key', () => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting(), provideShared()] });
  const service = TestBed.inject(TranslateConfigService);
  const http = TestBed.inject(HttpTestingController);
  const heard: string[] = [];
  service.onLangChange.subscribe((language) => heard.push(language));
  const table = (code: string) => http.expectOne((request) => request.url.endsWith(`assets/i18n/${code}.json?v=${APP_VERSION}`));
  expect(localStorage.getItem('language')).toBe('en');
  table('en').flush({ A: { B: 'Colour, {{Name}}', C: 'Hello' } });
  service.setLanguage('en-US');
  table('en-US').flush({ A: { B: 'Color, {{Name}}' } });
  const texts = ['A.B', 'A.C', 'A.D'].map((key) => service.getTranslator().instant(key, { Name: 'Ana' }));
  expect(texts).toEqual(['Color, Ana', 'Hello', 'A.D']);
  expect([localStorage.getItem('language'), heard]).toEqual(['en-US', ['en-US']]);
});
