import { HttpTestingController } from '@angular/common/http/testing';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap, Router } from '@angular/router';
import { of } from 'rxjs';
import { genericFailure } from '../core/api/api-response';
import { ApiSession } from '../core/api/api-session';
import { Installation } from '../core/models/installation';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { NotificationsLocalService } from '../core/services/notifications-local.service';
import { provideApp } from '../testing/providers';
import { SettingsComponent } from './settings.component';
import { SettingsService } from './settings.service';

const reply = (Data: unknown = null) => ({ ...genericFailure(), Succeeded: true, Data: Data as any });
const SleepReset = { NotificationType: '3', NotificationTime: '12:05AM', Enroled: '1' };

describe('the settings', () => {
  let context: ContextService;
  let service: SettingsService;
  let opened: string[];
  let address: Record<string, string>;

  beforeEach(() => {
    localStorage.clear();
    address = {};
    const route = { snapshot: { get paramMap() { return convertToParamMap(address); } }, paramMap: of(null) };
    TestBed.configureTestingModule({ providers: [provideApp(), { provide: ActivatedRoute, useValue: route }] });
    context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { Email: 'ana@harbour.example', FirstName: 'Ana', LastName: 'Sousa' });
    context.installation = Object.assign(new Installation(), {
      CID: 7,
      Departments: [{ Title: 'Sales', TitleAnnotation: 'South' }, { Title: 'Design', TitleAnnotation: '' }],
    });
    service = TestBed.inject(SettingsService);
    vi.spyOn(service, 'GetUserSettings').mockResolvedValue(reply({ SleepReset }));
    opened = [];
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async (to) => !!opened.push(`${to}`));
  });
  afterEach(() => vi.restoreAllMocks());

  async function open(id?: string): Promise<ComponentFixture<SettingsComponent>> {
    if (id) address = { id };
    const fixture = TestBed.createComponent(SettingsComponent);
    fixture.detectChanges();
    await vi.waitFor(() => expect(fixture.componentInstance.isReady()).toBe(true));
    fixture.detectChanges();
    return fixture;
  }

  const button = (page: ComponentFixture<unknown>, text: string): HTMLButtonElement =>
    [...page.nativeElement.querySelectorAll('button')].find((each) => each.textContent.trim() === text);

  async function tap(page: ComponentFixture<unknown>, text: string): Promise<void> {
    button(page, text).click();
    await new Promise((resolve) => setTimeout(resolve));
    page.detectChanges();
  }

  function type(page: ComponentFixture<unknown>, name: string, text: string): void {
    const field: HTMLInputElement = page.nativeElement.querySelector(`[name="${name}"]`);
    field.value = text;
    for (const event of ['input', 'change']) field.dispatchEvent(new Event(event));
    page.detectChanges();
  }

  it('lists its entries closed, or the one that the address names', async () => {
    const all = (await open()).componentInstance;
    expect(all.SettingsMenuCollection.map(({ Alias, DetailOpen }) => [Alias, DetailOpen])).toEqual(
      ['account', 'profile', 'wearables', 'reset', 'legal', 'support'].map((alias) => [alias, false]),
    );
    for (const [id, titles] of [['profile', ['Your Profile']], ['reset', ['28 Day Reset']], ['other', []]] as const) {
      const { SettingsMenuCollection } = (await open(id)).componentInstance;
      expect(SettingsMenuCollection.map(({ Title }) => Title)).toEqual(titles);
    }
  });

  it('says when they could not be had, and tries again', async () => {
    vi.mocked(service.GetUserSettings).mockResolvedValueOnce({ ...genericFailure(), ErrorMessage: 'The server sleeps.' });
    const page = TestBed.createComponent(SettingsComponent);
    page.detectChanges();
    await page.whenStable();
    page.detectChanges();
    expect([page.nativeElement.textContent, opened]).toEqual([expect.stringContaining('The server sleeps.'), []]);
    await tap(page, 'Try again');
    expect(page.componentInstance.isReady()).toBe(true);
  });

  it('sends the account only with an address that mail can go to', async () => {
    const update = vi.spyOn(service, 'UpdateAccountSettings').mockResolvedValueOnce(genericFailure()).mockResolvedValue(reply());
    const page = await open('account');
    expect(button(page, 'Update account').disabled).toBe(true);
    type(page, 'email', 'ana@home');
    await tap(page, 'Update account');
    expect([context.ErrorReport, update.mock.calls]).toEqual(['Please enter a valid email address.', []]);
    type(page, 'email', 'ana@home.example');
    await tap(page, 'Update account');
    expect([context.ErrorReport, context.user!.Email]).toEqual(['Failed to update account.', 'ana@harbour.example']);
    await tap(page, 'Update account');
    expect(update).toHaveBeenLastCalledWith('ana@home.example', false, false);
    expect([context.SuccessReport, context.user!.Email]).toEqual(['Your account have been updated.', 'ana@home.example']);
    expect([context.Processing, context.isPanelMoving()]).toEqual([false, false]);
  });

  it.each([
    ['  ', '', 'You need to enter your first name'],
    ['Zoë', 'Sousa', 'You must enter a valid first name'],
    ['Ana-', 'Sousa', 'You must enter a valid first name'],
    ['Ana', ' ', 'You need to enter your last name'],
    ["Mary-Ann O'Neil ", 'St. John', ''],
  ])('takes the names "%s" and "%s" or says "%s"', async (first, last, error) => {
    const update = vi.spyOn(service, 'UpdateProfileSettings').mockResolvedValue(reply());
    const page = await open('profile');
    expect([...page.nativeElement.querySelectorAll('option')].map(({ text }) => text)).toEqual([
      'Select your department',
      'Sales - South',
      'Design',
    ]);
    type(page, 'first-name', first);
    type(page, 'last-name', last);
    await tap(page, 'Update profile');
    expect([context.ErrorReport, update.mock.calls.length]).toEqual([error, error ? 0 : 1]);
    if (!error) expect(context.user!.FullName).toBe(`${first} ${last}`);
  });

  it.each([
    ['José', ''],
    ['', 'You need to enter your first name'],
  ])('judges the name "%s" that stays as it is only when there is none', async (name, error) => {
    const update = vi.spyOn(service, 'UpdateProfileSettings').mockResolvedValue(reply());
    context.user!.FirstName = name;
    const page = await open('profile');
    type(page, 'last-name', 'Santos');
    await tap(page, 'Update profile');
    expect([context.ErrorReport, update.mock.calls.length]).toEqual([error, error ? 0 : 1]);
  });

  it('moves the reminders of the reset to the new time, or cancels them', async () => {
    const reminders = TestBed.inject(NotificationsLocalService);
    const move = vi.spyOn(reminders, 'updateNotificationTime');
    const remove = vi.spyOn(reminders, 'removeNotificationSet');
    const update = vi.spyOn(service, 'UpdateSleepResetSettings').mockResolvedValue(reply());
    const page = await open('reset');
    const [hours, , channel]: HTMLSelectElement[] = page.nativeElement.querySelectorAll('select');
    const choose = (list: HTMLSelectElement, label: string) => {
      list.selectedIndex = [...list.options].findIndex(({ text }) => text.trim() === label);
      list.dispatchEvent(new Event('change'));
      page.detectChanges();
    };
    choose(hours, '10');
    await tap(page, 'PM');
    await tap(page, 'Update settings');
    choose(channel, 'No reminder, thanks');
    await tap(page, 'Update settings');
    expect(update.mock.calls).toEqual([['10:05PM', 3], ['10:05PM', 4]]);
    expect([move.mock.calls, remove.mock.calls]).toEqual([[['10:05PM', 100]], [[100]]]);
  });

  it.each([
    ['told', reply()],
    ['not told, since the reply got lost,', genericFailure()],
  ])('asks before it deletes the account, and when it is %s leaves nothing of the person on the device', async (_, answer) => {
    const remove = vi.spyOn(service, 'DeleteAccount').mockResolvedValueOnce(genericFailure()).mockResolvedValue(answer);
    vi.spyOn(context, 'GetContext').mockResolvedValueOnce(reply({ User: {} })).mockResolvedValue(reply({ User: null }));
    vi.spyOn(service, 'isAddressUnknown').mockResolvedValue(true);
    const clear = vi.spyOn(TestBed.inject(NotificationsLocalService), 'clearAll');
    ApiSession.SESSION_TOKEN = 't0k3n';
    context.setInstallationCookie();
    const device = { REGION_ID: 'AU', FIRST_TIME: 'false', language: 'en' };
    Object.assign(localStorage, device, { SESSION_TOKEN: 't0k3n', USER_NAME: 'Ana', ACTION_LIST_4: '[]', DEVICE_OWNER: '{}' });

    const page = await open('account');
    await tap(page, 'Delete account');
    expect(remove).not.toHaveBeenCalled();
    await tap(page, 'Confirm deletion request');
    expect(context.ErrorReport).toBe('Failed to delete account. Please Try again later!');
    expect([context.isUserAuthenticated(), localStorage['USER_NAME']]).toEqual([true, 'Ana']);

    await tap(page, 'Delete account');
    await tap(page, 'Confirm deletion request');
    expect(page.nativeElement.textContent).toContain('Your account is now deleted');
    expect([context.isUserAuthenticated(), ApiSession.SESSION_TOKEN, document.cookie]).toEqual([false, '', '']);
    expect({ ...localStorage }).toEqual(device);
    expect(clear).toHaveBeenCalledOnce();
    await tap(page, 'Close');
    expect(opened).toEqual(['onboard']);
  });

  it('calls no account deleted when the request got lost and only the session has ended elsewhere', async () => {
    vi.spyOn(service, 'DeleteAccount').mockResolvedValue(genericFailure());
    vi.spyOn(context, 'GetContext').mockResolvedValue(reply({ User: null }));
    context.user!.Username = 'ana@harbour.example';
    const page = await open('account');
    await tap(page, 'Delete account');
    await tap(page, 'Confirm deletion request');
    const preflight = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('LoginPreflight'));
    expect(JSON.parse(preflight.request.body)).toMatchObject({ EmailAddress: 'ana@harbour.example', CID: 0 });
    preflight.flush(JSON.stringify(reply({ Session: null })));
    await vi.waitFor(() => expect(opened).toEqual(['platform']));
    expect([page.componentInstance.deletionConfirmed, context.isUserAuthenticated()]).toEqual([false, false]);
    expect(context.ErrorReport).toBe('You are not signed in any more. Please sign in again.');
  });

  it('sends flags as the server wants them, and no content type where there is no content', async () => {
    const http = TestBed.inject(HttpTestingController);
    void service.UpdateAccountSettings('a@b.example', undefined as never, true);
    expect(JSON.parse(http.expectOne(({ url }) => url.endsWith('UpdateAccountSettings')).request.body)).toEqual({
      EmailAddress: 'a@b.example',
      OptOutEmail: false,
      StatusBarDisplayed: 1,
      CID: 7,
    });
    void service.DeleteAccount();
    void service.RequestDataExport();
    for (const path of ['user/vn', 'reports/request-data-export-vn']) {
      const { request } = http.expectOne(({ url }) => url.endsWith(path));
      expect([request.headers.has('Content-Type'), request.body]).toEqual([false, null]);
    }
  });
});
