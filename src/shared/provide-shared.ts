import { HttpClient } from '@angular/common/http';
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { EVENT_MANAGER_PLUGINS } from '@angular/platform-browser';
import { provideTranslateService, TranslateLoader } from '@ngx-translate/core';
import { createTranslateLoader } from '../core/services/translate-config.service';
import { GesturePlugin } from './gestures/gesture-plugin';

/** What the shared templates need of the whole app: the texts of the current language, and the touch gestures. */
export function provideShared(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideTranslateService({
      loader: { provide: TranslateLoader, useFactory: createTranslateLoader, deps: [HttpClient] },
    }),
    { provide: EVENT_MANAGER_PLUGINS, useClass: GesturePlugin, multi: true },
  ]);
}
