import 'zone.js';
import { ChangeDetectionStrategy, Component, provideZoneChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';

/** What the framework alone costs: a page that says nothing. */
@Component({ selector: 'velnora-app', template: 'Empty', changeDetection: ChangeDetectionStrategy.Eager })
class EmptyPage {}

void bootstrapApplication(EmptyPage, { providers: [provideZoneChangeDetection()] });
