import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { Routes, provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';

/** What services and pages need of the app in a test: recorded requests, routes, and texts that stay keys. */
export function provideApp(routes: Routes = [{ path: '**', children: [] }]) {
  return [provideHttpClient(), provideHttpClientTesting(), provideRouter(routes), provideTranslateService()];
}
