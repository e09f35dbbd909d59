import { NgModule } from '@angular/core';
import { BabyTrackActionsComponent } from './baby-track-actions/baby-track-actions.component';
import { RoundUiComponent } from './circular-time-slider/round-ui.component';
import { AppChartDirective } from './directives/app-chart.directive';
import { AsksForDirective } from './directives/asks-for.directive';
import { NgTooltipDirective } from './directives/ng-tooltip.directive';
import { StepHeadingDirective } from './directives/step-heading.directive';
import { VnCheckboxComponent } from './form-controls/vn-checkbox.component';
import { VnIconCheckboxComponent } from './form-controls/vn-icon-checkbox.component';
import { VnRadioGroupComponent } from './form-controls/vn-radio-group.component';
import { MobileNavigationComponent } from './mobile-navigation/mobile-navigation.component';
import { UserNumericKeyboardComponent } from './numeric-keyboard/user-numeric-keyboard.component';
import { WearableFilterPipe } from './pipes/wearable-filter.pipe';
import { PageStateComponent } from './page-state/page-state.component';
import { PlatformBackgroundComponent } from './platform-background/platform-background.component';
import { ProgramMediaFeatureComponent } from './program-media-feature/program-media-feature.component';
import { SharedBasics } from './shared-basics';
import { StepBarComponent } from './step-bar/step-bar.component';
import { SuccessReportComponent } from './success-report/success-report.component';
import { UserHeaderComponent } from './user-header/user-header.component';
import { VideoAreaComponent } from './video/video-area.component';

/**
 * What templates may want anywhere. A shared component stands in this list and itself imports `SharedBasics`. The first
 * screen does without it: what comes with the application itself imports what it needs, one by one.
 * Nothing is provided here: a component that imports the module would get services of its own.
 */
const shared = [
  SharedBasics,
  PlatformBackgroundComponent,
  UserHeaderComponent,
  MobileNavigationComponent,
  RoundUiComponent,
  ProgramMediaFeatureComponent,
  VideoAreaComponent,
  VnCheckboxComponent,
  VnIconCheckboxComponent,
  VnRadioGroupComponent,
  UserNumericKeyboardComponent,
  BabyTrackActionsComponent,
  PageStateComponent,
  AppChartDirective,
  AsksForDirective,
  NgTooltipDirective,
  StepBarComponent,
  StepHeadingDirective,
  SuccessReportComponent,
  WearableFilterPipe,
];

@NgModule({ imports: shared, exports: shared })
export class SharedModule {}
