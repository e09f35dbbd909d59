import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

interface PrintPlugin {
  print(job: { data: string; type: 'File'; title: string }): void;
}

/** Prints documents with the phone's own dialog. */
@Injectable({ providedIn: 'root' })
export class FilePrintService {
  isEnabled(): boolean {
    return plugin('plugins.PrintPDF') !== undefined;
  }

  printPDF(file: string, title: string): void {
    plugin<PrintPlugin>('plugins.PrintPDF')?.print({ data: file, type: 'File', title });
  }
}
