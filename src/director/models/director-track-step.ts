import { model, text } from '../../core/models/model';

/** One step of a track, in words. */
export class DirectorTrackStep extends model({ Title: text }) {}
