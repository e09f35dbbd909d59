import { pathOfLink } from './link-path';

it.each([
  ['velnora-io-app://program/a/b?c=d', 'program/a/b?c=d'],
  ['velnora-io-app%3A%2F%2Faccount%2Fexpress%3Fname%3DAnn+B', 'account/express?name=Ann B'],
  ['https://velnora.example/home', 'home'],
])('reads the path of %s', (link, path) => {
  expect(pathOfLink(link)).toBe(path);
});
