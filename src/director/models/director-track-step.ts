import { TitledStep } from '../../core/models/titled-step';

/** One step of a track, in words. */
export class DirectorTrackStep extends TitledStep {}
