import { ResultsSummary } from './results-summary';

/** What the you page knows of the person's results, and the way to their report. */
export class HomeYou extends ResultsSummary {}
