import { VnBirthDateComponent } from './vn-birth-date.component';
import { VnChoicesComponent } from './vn-choices.component';
import { VnDurationComponent } from './vn-duration.component';
import { VnSelectComponent } from './vn-select.component';
import { VnSliderComponent } from './vn-slider.component';
import { VnTimeComponent } from './vn-time.component';

/** The controls for answers, for the `imports` of a page that asks something. */
export const FormControls = [
  VnChoicesComponent,
  VnSelectComponent,
  VnSliderComponent,
  VnTimeComponent,
  VnDurationComponent,
  VnBirthDateComponent,
];
