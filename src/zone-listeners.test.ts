import { keepZones } from './zone-listeners';

it("has what listens to a phone's document run in the zone that it began in, until it listens no more", () => {
  const heard: (() => void)[] = [];
  const shell = {
    addEventListener: (_type: string, listener: () => void) => void heard.push(listener),
    removeEventListener: (_type: string, listener: () => void) => void heard.splice(heard.indexOf(listener), 1),
  };
  const page = Object.assign(new EventTarget(), shell);
  keepZones(page);
  const zones: string[] = [];
  const listener = () => zones.push(Zone.current.name);
  Zone.current.fork({ name: 'screen' }).run(() => page.addEventListener('backbutton', listener));
  heard[0]();
  page.removeEventListener('backbutton', listener);
  expect([zones, heard]).toEqual([['screen'], []]);
});
