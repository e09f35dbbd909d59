import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { RouterModule } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { VnIconComponent } from './icon/vn-icon.component';
import { DateISOPipe } from './pipes/date-iso.pipe';
import { GetAssetPipe } from './pipes/get-asset.pipe';
import { MomentFormatPipe } from './pipes/moment-format.pipe';
import { TypeofPipe } from './pipes/typeof.pipe';

const basics = [
  CommonModule,
  FormsModule,
  RouterModule,
  TranslatePipe,
  DateISOPipe,
  GetAssetPipe,
  MomentFormatPipe,
  TypeofPipe,
  VnIconComponent,
];

/**
 * The part of `SharedModule` that the shared components themselves are made with.
 * They cannot import the module that they belong to.
 */
@NgModule({ imports: basics, exports: basics })
export class SharedBasics {}
