import 'zone.js';
import 'zone.js/testing';

// A busy machine takes its time.
vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });
const { waitFor } = vi;
vi.waitFor = (callback, limit = 20_000) => waitFor(callback, limit);

// What the app tells the console would bury what the tests say, and jsdom can't scroll.
console.log = () => undefined;
window.scrollTo = () => undefined;

// Test files share a page, so every test begins on an empty device, without the libraries that others asked for.
beforeEach(() => {
  document.head.querySelectorAll('script').forEach((script) => script.remove());
  localStorage.clear();
  sessionStorage.clear();
  for (const cookie of document.cookie.split('; ')) {
    document.cookie = `${cookie.split('=')[0]}=; expires=Thu, 01 Jan 1970 00:00:00 UTC; path=/;`;
  }
});
