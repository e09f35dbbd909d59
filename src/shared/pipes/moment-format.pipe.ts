import { Pipe, PipeTransform } from '@angular/core';
import dayjs, { ConfigType } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

/** A date or time in another form: `'21:30' | momentFormat: 'hh:mmA' : 'HH:mm'`. */
@Pipe({ name: 'momentFormat' })
export class MomentFormatPipe implements PipeTransform {
  transform(value: ConfigType, format: string, inputFormat?: string): string {
    const date = inputFormat ? dayjs(value, inputFormat) : dayjs(value);
    return date.isValid() ? date.format(format) : 'Invalid date';
  }
}
