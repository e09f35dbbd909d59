import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RoutinePlannerPage } from './routine-planner-page';

/** What older addresses of the planner open. */
@Component({
  selector: 'routine-planner-edit',
  template: `
    @if (isReady()) {
      <section class="content-body one-thing"><h1 class="content-body-item">Edit</h1></section>
    }
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RoutinePlannerEditComponent extends RoutinePlannerPage {}

@Component({
  selector: 'routine-planner-settings',
  template: `
    @if (isReady()) {
      <section class="content-body one-thing"><h1 class="content-body-item">Settings</h1></section>
    }
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RoutinePlannerSettingsComponent extends RoutinePlannerPage {}
