import { Pipe, PipeTransform } from '@angular/core';

/** The type of a value, such as "number". */
@Pipe({ name: 'typeof' })
export class TypeofPipe implements PipeTransform {
  transform(value: unknown): string {
    return typeof value;
  }
}
