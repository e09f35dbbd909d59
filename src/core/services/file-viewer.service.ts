import { inject, Injectable } from '@angular/core';
import { plugin } from '../plugin';
import { DeviceService } from './device.service';

interface ViewerOptions {
  title: string;
  email: { enabled: boolean };
  print: { enabled: boolean };
}

interface ViewerPlugin {
  canViewDocument(path: string, type: string, options: ViewerOptions, possible: () => void): void;
  viewDocument(path: string, type: string, options: ViewerOptions): void;
}

interface OpenerPlugin {
  open(path: string, type: string): void;
}

const PDF = 'application/pdf';

/** Shows documents outside the app. */
@Injectable({ providedIn: 'root' })
export class FileViewerService {
  protected readonly DeviceService = inject(DeviceService);

  isEnabled(): boolean {
    return (this.DeviceService.isIOS() ? this.viewer : this.opener) !== undefined;
  }

  /** Shows a PDF, if the device can. */
  openDocument(path: string, title: string): void {
    if (!this.DeviceService.isIOS()) {
      this.opener?.open(path, PDF);
      return;
    }
    const options = { title, email: { enabled: true }, print: { enabled: true } };
    this.viewer?.canViewDocument(path, PDF, options, () => this.viewer?.viewDocument(path, PDF, options));
  }

  private get viewer(): ViewerPlugin | undefined {
    return plugin('cordova.plugins.SitewaertsDocumentViewer');
  }

  private get opener(): OpenerPlugin | undefined {
    return plugin('cordova.plugins.fileOpener2');
  }
}
