import { NgModule } from '@angular/core';
import { BrowserModule } from '@angular/platform-browser';
import { RouterModule } from '@angular/router';
import { VelnoraAppMobileComponent } from './velnora-app-mobile.component';

@NgModule({
  imports: [BrowserModule, RouterModule.forRoot([], { useHash: true })],
  declarations: [VelnoraAppMobileComponent],
  bootstrap: [VelnoraAppMobileComponent],
})
export class AppModule {}
