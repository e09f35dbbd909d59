import { ChatInputTypes } from '../core/constants/enums';
import { DurationPickerModel } from '../core/models/duration-picker-model';
import { TimePickerModel } from '../core/models/time-picker-model';
import { TimeService } from '../core/services/time.service';
import { CheckinContentConfig } from './models/check-in';
import { QuizContentConfig } from './models/quiz';

/** Sets the pickers of a check-in to its times, and writes the times the way pickers do. */
export function setCheckinPickers(checkin: CheckinContentConfig, times: TimeService): void {
  checkin.BedTime = setTime(checkin.BedTimePicker, checkin.BedTime || '10:30PM', times);
  checkin.WakeTime = setTime(checkin.WakeTimePicker, checkin.WakeTime || '7:30AM', times);
  setDuration(checkin.TimeAwakeDuration, checkin.MinutesAwake, times);
}

/** Sets the pickers of a quiz's questions to their answers. */
export function setQuizPickers(quiz: QuizContentConfig, times: TimeService): void {
  for (const field of quiz.Structure) {
    if (field.Type === ChatInputTypes.TIME_DURATION) {
      field.FieldValue = Number(field.FieldValue) || 0;
      setDuration(field.FieldData, field.FieldValue, times);
    } else if (field.Type === ChatInputTypes.TIME_PICKER) {
      field.FieldValue = setTime(field.FieldData, field.FieldValue || '10:30PM', times);
    }
  }
}

/** Sets a picker to a time, and gives the time the way pickers write it. */
export function setTime(picker: TimePickerModel, time: string, times: TimeService): string {
  picker.TimeFormat = time;
  times.calculateTimePickerFormat(picker);
  return picker.TimeFormat;
}

function setDuration(picker: DurationPickerModel, minutes: number, times: TimeService): void {
  picker.MinutesAsleep = minutes;
  picker.calculate();
  picker.HoursSource = 'LIMITED';
  picker.MinutesSource = 'FULL';
  times.calculateTimeDuration(picker);
}
