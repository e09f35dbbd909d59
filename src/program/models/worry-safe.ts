import { model, text } from '../../core/models/model';

/** A worry that is locked away until a time such as "7:30PM". */
export class WorrySafeContentConfig extends model({ Worry: text, WorryReturn: text }) {
  /** The door is open. */
  Open = false;
  /** The worry can be read. */
  WorryDisplayed = false;
}
