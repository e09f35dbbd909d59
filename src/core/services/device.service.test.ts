import { TestBed } from '@angular/core/testing';
import { SelectorService } from '../../shared/wheel-picker/selector.service';
import { DeviceService } from './device.service';
import { NetworkConnectionService } from './network-connection.service';

afterEach(() => vi.unstubAllGlobals());

it.each([
  ['iOS', 'iPhone', 375, 812, true],
  ['Android', 'Phone', 375, 812, false],
  ['iOS', 'iPhone10,3', 100, 100, true],
  ['iOS', 'iPhone9,1', 375, 667, false],
])('knows whether %s on %s with %i × %i points has a notch', (platform, model, width, height, notch) => {
  vi.stubGlobal('device', { platform, model });
  vi.stubGlobal('screen', { width, height });
  vi.stubGlobal('devicePixelRatio', 3);
  expect(TestBed.inject(DeviceService).isIOSX()).toBe(notch);
});

it('answers without a device, and adds the experiments to an event', () => {
  const service = TestBed.inject(DeviceService);
  service.PLATFORM = 'Android';
  expect([service.isEnabled(), service.platform(), service.isAndroid(), service.uuid()]).toEqual([false, 'Android', false, '']);
  service.setTestCase('intro', service.generateTestCase(1));
  expect(service.generateTestCaseTracking({ a: 1 })).toEqual({ a: 1, TEST_intro: 'A' });
});

it('names the connection only where the plugin brings its table', () => {
  vi.stubGlobal('navigator', { connection: { type: 'none' } });
  const service = TestBed.inject(NetworkConnectionService);
  expect([service.Online, service.CurrentConnection]).toEqual([true, 'Unknown']);
  vi.stubGlobal('Connection', { NONE: 'none', WIFI: 'wifi' });
  service.checkConnection();
  expect([service.Online, service.CurrentConnection]).toEqual([false, 'No network connection']);
});

it('reads the wheels of a clock', () => {
  const read = (...values: string[]) => TestBed.inject(SelectorService).extractTimeFromPicker(values).isoTime;
  expect([read('12', '05', 'am'), read('12', '30', 'pm'), read('7', '45', 'pm')]).toEqual(['00:05', '12:30', '19:45']);
});
