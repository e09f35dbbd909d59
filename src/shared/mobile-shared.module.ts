import { NgModule } from '@angular/core';

/** What the phone brings to every feature. It has no pages, and its services are there for the whole app. */
@NgModule({})
export class MobileSharedModule {}
