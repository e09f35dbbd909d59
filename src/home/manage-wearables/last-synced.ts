import dayjs from 'dayjs';
import { ordinal } from '../../core/ordinal';

/** How long ago a tracker's data arrived, as one would say it. */
export function formatSyncTime(time: string, now = dayjs()): string {
  const synced = dayjs(time);
  const minutes = now.diff(synced, 'minute');
  const clock = synced.format('h:mm a');
  if (minutes < 1) return 'now';
  if (minutes < 60) return `${minutes} minutes ago`;
  if (synced.isSame(now, 'day')) return `this ${synced.hour() < 12 ? 'morning' : 'afternoon'} at ${clock}`;
  if (synced.isSame(now.subtract(1, 'day'), 'day')) return `yesterday at ${clock}`;
  return `${synced.format('MMMM')} ${ordinal(synced.date())} at ${clock}`;
}
