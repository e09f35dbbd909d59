import { ApplicationRef, DoBootstrap, NgModule } from '@angular/core';
import { BrowserModule } from '@angular/platform-browser';
import { RouterModule } from '@angular/router';
import { provideShared } from '../shared/shared.module';
import { VelnoraAppMobileComponent } from './velnora-app-mobile.component';

/** The whole app: every feature with its routes, and the root component in the page. */
@NgModule({
  imports: [BrowserModule, RouterModule.forRoot([], { useHash: true })],
  providers: [provideShared()],
})
export class AppModule implements DoBootstrap {
  ngDoBootstrap(app: ApplicationRef): void {
    app.bootstrap(VelnoraAppMobileComponent);
  }
}
