import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

/** How each type of connection is called, by its name in the plugin's table. */
const LABELS: Record<string, string> = {
  UNKNOWN: 'Unknown connection',
  ETHERNET: 'Ethernet connection',
  WIFI: 'WiFi connection',
  CELL_2G: '2G connection',
  CELL_3G: '3G connection',
  CELL_4G: '4G connection',
  CELL_5G: '5G connection',
  CELL: 'Generic connection',
  NONE: 'No network connection',
};

/** Whether and how the device is connected. */
@Injectable({ providedIn: 'root' })
export class NetworkConnectionService {
  /** What the last check found. */
  Online = true;
  CurrentConnection = '';

  constructor() {
    this.checkConnection();
  }

  /** Browsers know the connection too, but only the plugin brings the table of its types. */
  isEnabled(): boolean {
    return plugin('Connection') !== undefined && plugin('navigator.connection') !== undefined;
  }

  /** True also where nobody can tell. */
  isOnline(): boolean {
    return !this.isEnabled() || plugin('navigator.connection.type') !== plugin('Connection.NONE');
  }

  checkOnline(): boolean {
    this.Online = this.isOnline();
    return this.Online;
  }

  checkConnection(): void {
    this.checkOnline();
    const type = this.isEnabled() ? plugin('navigator.connection.type') : undefined;
    const name = Object.keys(LABELS).find((key) => type !== undefined && plugin(`Connection.${key}`) === type);
    this.CurrentConnection = name ? LABELS[name] : 'Unknown';
  }
}
