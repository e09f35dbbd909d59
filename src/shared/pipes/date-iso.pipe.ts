import { Pipe, PipeTransform } from '@angular/core';
import dayjs, { ConfigType } from 'dayjs';

/** A date as ISO text in local time with its offset. An empty value stays; what is no date gives nothing. */
@Pipe({ name: 'dateISO' })
export class DateISOPipe implements PipeTransform {
  transform(value: ConfigType): ConfigType {
    if (!value) return value;
    const date = dayjs(value);
    return date.isValid() ? date.format('YYYY-MM-DDTHH:mm:ss.SSSZ') : null;
  }
}
