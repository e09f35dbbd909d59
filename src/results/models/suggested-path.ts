import { background, model, text } from '../../core/models/model';

/** A course of the learning library, as a recommendation or in a list. */
export class SuggestedPath extends model({
  Title: text,
  Description: text,
  /** The slug that library routes and thumbnail names are built from. */
  Path: text,
  Category: text,
  Reason: text,
  EstimatedDuration: text,
  /** 0 started, 2 completed, anything else not started. */
  Status: (status): number => status as number,
  /** The share id of the lesson on its outside host. */
  PathShare: text,
  Enabled: Boolean,
  MediaPlacement: text,
  ...background,
}) {
  override Status = 0;
}
