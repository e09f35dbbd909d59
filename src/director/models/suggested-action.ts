import { ContentCategories } from '../../core/constants/enums';

/** A suggested next step. */
export class SuggestedAction {
  constructor(
    readonly Title: string,
    readonly Category: ContentCategories,
    readonly Description: string,
    /** A route of the app. */
    readonly URL: string,
  ) {}
}
