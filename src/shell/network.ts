const CONNECTION = {
  UNKNOWN: 'unknown',
  ETHERNET: 'ethernet',
  WIFI: 'wifi',
  CELL_2G: '2g',
  CELL_3G: '3g',
  CELL_4G: '4g',
  CELL: 'cellular',
  NONE: 'none',
};

/** Tells the type of the connection, and the document when it goes and comes back. */
export function reportNetwork(): void {
  Object.assign(window, { Connection: CONNECTION });
  // The browser has a connection object of its own, which an assignment would not replace.
  Object.defineProperty(navigator, 'connection', {
    configurable: true,
    value: {
      get type() {
        return navigator.onLine ? CONNECTION.WIFI : CONNECTION.NONE;
      },
    },
  });
  for (const event of ['offline', 'online']) {
    window.addEventListener(event, () => document.dispatchEvent(new Event(event)));
  }
}
