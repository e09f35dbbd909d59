import { listOf, model, number, text } from '../../core/models/model';
import { ProgramSummary } from '../../program/models/program-summary';

/** A heading of the catalogue with its courses. */
export class CourseCategory extends model({ PTID: number, Title: text, Programs: listOf(ProgramSummary) }) {}
