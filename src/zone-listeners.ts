/**
 * The phone's shell brings its own ways to listen to the document and to the window, past those of zone.js. Has what
 * listens there run in the zone that it began in, so that the screen follows it, and what comes of it later.
 */
export function keepZones(target: EventTarget): void {
  if (!Object.prototype.hasOwnProperty.call(target, 'addEventListener')) return;
  const { addEventListener: add, removeEventListener: remove } = target;
  const kept = new WeakMap<object, EventListener>();
  target.addEventListener = (type, listener, options) => {
    if (typeof listener === 'function' && !kept.has(listener)) kept.set(listener, Zone.current.wrap(listener, type));
    add.call(target, type, kept.get(listener!) ?? listener, options);
  };
  target.removeEventListener = (type, listener, options) => {
    remove.call(target, type, kept.get(listener!) ?? listener, options);
  };
}

keepZones(document);
keepZones(window);
