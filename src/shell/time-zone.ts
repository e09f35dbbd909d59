import { twoDigits } from '../core/time-text';

/**
 * Tells the local back end with every call where this browser's clock stands, since its days are the person's. It may
 * change while the app is open: clocks are put forward and back, and people travel. `Intl` knows the zone's name, but loads
 * the tables of the world's languages for it.
 */
export function reportTimeZone(): void {
  const { fetch } = window;
  window.fetch = (...call) => {
    const ahead = -new Date().getTimezoneOffset();
    const [hours, minutes] = [Math.abs(ahead) / 60, Math.abs(ahead) % 60].map((part) => twoDigits(Math.floor(part)));
    document.cookie = `time-zone=${ahead < 0 ? '-' : '+'}${hours}:${minutes}; path=/; SameSite=Strict`;
    return fetch(...call);
  };
}
