import { HttpClient } from '@angular/common/http';
import { EnvironmentProviders, makeEnvironmentProviders, NgModule } from '@angular/core';
import { EVENT_MANAGER_PLUGINS } from '@angular/platform-browser';
import { provideTranslateService, TranslateLoader } from '@ngx-translate/core';
import { createTranslateLoader } from '../core/services/translate-config.service';
import { BabyTrackActionsComponent } from './baby-track-actions/baby-track-actions.component';
import { ChatScreenComponent } from './chat/chat-screen.component';
import { RoundUiComponent } from './circular-time-slider/round-ui.component';
import { AppChartDirective } from './directives/app-chart.directive';
import { AsksForDirective } from './directives/asks-for.directive';
import { NgTooltipDirective } from './directives/ng-tooltip.directive';
import { StepHeadingDirective } from './directives/step-heading.directive';
import { VnBirthDateComponent } from './form-controls/vn-birth-date.component';
import { VnCheckboxComponent } from './form-controls/vn-checkbox.component';
import { VnDurationComponent } from './form-controls/vn-duration.component';
import { VnIconCheckboxComponent } from './form-controls/vn-icon-checkbox.component';
import { VnRadioGroupComponent } from './form-controls/vn-radio-group.component';
import { VnSelectComponent } from './form-controls/vn-select.component';
import { VnSliderComponent } from './form-controls/vn-slider.component';
import { VnTimeComponent } from './form-controls/vn-time.component';
import { GesturePlugin } from './gestures/gesture-plugin';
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
 * Everything that a template may want. A shared component stands in this list and itself imports `SharedBasics`.
 * Nothing is provided here: a component that imports the module would get services of its own.
 */
const shared = [
  SharedBasics,
  PlatformBackgroundComponent,
  UserHeaderComponent,
  MobileNavigationComponent,
  RoundUiComponent,
  ChatScreenComponent,
  ProgramMediaFeatureComponent,
  VideoAreaComponent,
  VnCheckboxComponent,
  VnIconCheckboxComponent,
  VnRadioGroupComponent,
  VnSelectComponent,
  VnSliderComponent,
  VnTimeComponent,
  VnDurationComponent,
  VnBirthDateComponent,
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

/** What the shared templates need of the whole app: the texts of the current language, and the touch gestures. */
export function provideShared(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideTranslateService({
      loader: { provide: TranslateLoader, useFactory: createTranslateLoader, deps: [HttpClient] },
    }),
    { provide: EVENT_MANAGER_PLUGINS, useClass: GesturePlugin, multi: true },
  ]);
}
