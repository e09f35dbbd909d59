import { keepText } from '../core/keep-text';

const UUID_KEY = 'velnora-shell-uuid';

/** The facts that the device plugin tells. The id is made once and stays with this browser. */
export function createDevice() {
  return {
    model: 'Browser',
    platform: localStorage.getItem('velnora-shell-platform') || 'browser',
    uuid: storedId(),
    version: '',
    manufacturer: '',
    serial: '',
  };
}

function storedId(): string {
  const stored = localStorage.getItem(UUID_KEY);
  if (stored) return stored;
  // crypto.randomUUID is missing where the page comes over http from another machine.
  const id = [...crypto.getRandomValues(new Uint8Array(16))].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  keepText(UUID_KEY, id);
  return id;
}
