import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../api/api-response';
import { plugin } from '../plugin';
import { ContextService } from './context.service';
import { DeviceService } from './device.service';

/** A folder on the device. */
interface DirectoryEntry {
  toURL(): string;
  getDirectory(name: string, options: { create: boolean }, found: Found, failed: Failed): void;
}

type Found = (entry: DirectoryEntry) => void;
type Failed = (reason: unknown) => void;
type ResolvePlugin = (address: string, found: Found, failed: Failed) => void;
type TransferPlugin = new () => { download(from: string, to: string, done: (file: unknown) => void, failed: Failed): void };

/** Downloads files to the device. */
@Injectable({ providedIn: 'root' })
export class FileManagementService {
  protected readonly ContextService = inject(ContextService);
  protected readonly DeviceService = inject(DeviceService);

  /** Where downloads go, once the device has told. */
  RootDirectory: DirectoryEntry | null = null;

  constructor() {
    if (!this.isEnabled()) return;
    const root = this.DeviceService.isAndroid()
      ? `${plugin<string>('cordova.file.externalRootDirectory')}download/`
      : plugin<string>('cordova.file.documentsDirectory')!;
    const found: Found = (entry) => (this.RootDirectory = entry);
    plugin<ResolvePlugin>('resolveLocalFileSystemURL')?.(root, found, (reason) => console.error(reason));
  }

  isEnabled(): boolean {
    return plugin('cordova.file') !== undefined && plugin('FileTransfer') !== undefined;
  }

  /** Downloads a file to where every app finds it. */
  downloadPublic(_folder: string, url: string, fileName: string): Promise<ApiResponse> {
    return this.transfer(this.RootDirectory, url, fileName);
  }

  /** Downloads a file to a folder of the signed-in person's own. Nobody hears when that fails. */
  async download(folder: string, url: string, fileName: string): Promise<void> {
    let directory = this.RootDirectory;
    for (const name of ['Velnora', String(this.ContextService.user?.UID), folder]) {
      const response: ApiResponse<DirectoryEntry> = await this.getDirectory(directory, name);
      if (!response.Succeeded) return;
      directory = response.Data;
    }
    await this.transfer(directory, url, fileName);
  }

  /** The folder of that name, made when there is none. */
  getDirectory(parent: DirectoryEntry | null, name: string): Promise<ApiResponse> {
    return this.answer(parent && ((found, failed) => parent.getDirectory(name, { create: true }, found, failed)));
  }

  private transfer(directory: DirectoryEntry | null, url: string, fileName: string): Promise<ApiResponse> {
    const Transfer = plugin<TransferPlugin>('FileTransfer');
    if (!directory || !Transfer) return this.answer(null);
    return this.answer((done, failed) => new Transfer().download(url, directory.toURL() + fileName, done, failed));
  }

  /** What the plugin tells in one of two callbacks, as a reply of the server's form. */
  private answer(ask: ((done: (data: any) => void, failed: Failed) => void) | null): Promise<ApiResponse> {
    const reply = (Succeeded: boolean, Data: unknown) => ({ Data, ErrorCode: 0, ErrorMessage: '', Succeeded });
    if (!ask) return Promise.resolve(reply(false, null));
    return new Promise((resolve) => ask((data) => resolve(reply(true, data)), (reason) => resolve(reply(false, reason))));
  }
}
