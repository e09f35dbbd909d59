import 'zone.js';
import { provideHttpClient } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, provideZoneChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideRouter, RouterOutlet, withHashLocation } from '@angular/router';
import { provideShared } from '../../shared/provide-shared';
import { ControlsPage } from './controls.page';
import { LongChatPage } from './long-chat.page';
import { SampleChatPage } from './sample-chat.page';

/** A page of its own for the sample conversation, to look at and to measure. No part of the app. */
@Component({
  selector: 'velnora-app',
  template: '<router-outlet />',
  imports: [RouterOutlet],
  changeDetection: ChangeDetectionStrategy.Eager,
})
class SampleApp {}

bootstrapApplication(SampleApp, {
  providers: [
    provideZoneChangeDetection(),
    provideHttpClient(),
    provideRouter(
      [
        { path: 'controls', component: ControlsPage },
        { path: 'long/:messages', component: LongChatPage },
        { path: '**', component: SampleChatPage },
      ],
      withHashLocation(),
    ),
    provideShared(),
  ],
}).catch((reason) => console.error(reason));
