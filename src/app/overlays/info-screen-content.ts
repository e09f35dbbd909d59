import { flag, model, text } from '../../core/models/model';

/** What one information screen says; a new one for each request. */
export class InfoScreenContent extends model({ Title: text, Description: text, CustomIcon: flag }) {
  Alias = '';
  Loading = false;
}
