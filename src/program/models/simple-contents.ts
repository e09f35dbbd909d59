import { colour, flag, model, nonZero, number, text } from '../../core/models/model';

/** Opens a section. */
export class IntroContentConfig extends model({ Title: text, Description: text, ButtonLabel: text }) {}

/** A film with its text. */
export class OnboardContentConfig extends model({
  Title: text,
  /** Markup. */
  Content: text,
  /** Names the film and its poster. */
  VideoId: text,
  NextButtonLabel: text,
  VideoCaption: text,
  MediaPlacement: text,
  MediaBGColor: colour,
}) {}

/** A picture over the whole screen that invites into an item, and may let the person decline it. */
export class CoverContentConfig extends model({
  Title: text,
  Description: text,
  MediaName: text,
  MediaPlacement: text,
  MediaBGColor: colour,
  ConfirmLabel: text,
  /** Without one the item can't be declined. */
  RejectLabel: text,
  /** How the choice is shown: 1 swipe, 2 buttons, 3 bold buttons, 4 buttons with a suggested choice. */
  Type: number,
}) {}

/** Ends an item, and says where the person goes from there. */
export class CompleteContentConfig extends model({
  Title: text,
  /** Markup. */
  Description: text,
  ButtonLabel: text,
  /** The program goes on after this content. */
  NextContentAvailable: nonZero,
  /** An outside page that opens beside what follows. */
  ExternalLink: text,
  /** A route of the app that follows. */
  InternalLink: text,
  /** Goes on at once, without being shown. */
  AutoComplete: flag,
  /** Not 0: the person's set-up ends here. */
  OnboardClosure: number,
}) {}

/** A letter to the person's doctor, which the server has written and delivered. */
export class GpLetterContentConfig extends model({
  /** 1 by e-mail, 2 as a download, 3 both. */
  Receive: number,
  URL: text,
  Delivered: nonZero,
}) {}
