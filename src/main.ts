import './zone-flags';
// The builder's own copy of zone.js is not loaded: the application is one file.
import 'zone.js';
import './zone-listeners';
import { provideZoneChangeDetection } from '@angular/core';
import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from './app/app.module';
import { startAnalytics } from './core/analytics';

/** Starts the application, when the start-up page knows who is there. Until then it has only been read. */
export function begin(): void {
  startAnalytics();
  platformBrowser()
    .bootstrapModule(AppModule, { applicationProviders: [provideZoneChangeDetection()] })
    .catch((reason) => console.error(reason));
}
