import { Injectable } from '@angular/core';
import { NotifyingApiService } from '../core/api/notifying-api.service';

/** Plays steps one after another, as quizzes and coaching sessions do. Of two steps with the same alias the first counts. */
@Injectable()
export abstract class StepPlayer<Step extends { Alias: string }> extends NotifyingApiService {
  /** The steps in their order, and the alias of the one on the screen. */
  protected abstract get played(): { Structure: Step[]; CurrentStep: string };

  isStepsDefined(): boolean {
    return this.played.Structure.length > 0;
  }

  getStep(alias: string): Step | null {
    return this.played.Structure.find(({ Alias }) => Alias === alias) ?? null;
  }

  getCurrentStep(): Step | null {
    return this.getStep(this.played.CurrentStep);
  }

  /** Also true without any steps, as is `isFinalStep`. */
  isFirstQuestion(): boolean {
    return this.isCurrent(this.played.Structure[0]);
  }

  isFinalStep(): boolean {
    return this.isCurrent(this.played.Structure.at(-1));
  }

  getPrevStep(): Step | null {
    return this.isFirstQuestion() ? null : this.getNeighbour(-1);
  }

  getNextStep(): Step | null {
    return this.isFinalStep() ? null : this.getNeighbour(1);
  }

  private isCurrent(step: Step | undefined): boolean {
    return !step || step.Alias === this.played.CurrentStep;
  }

  private getNeighbour(distance: number): Step | null {
    const { Structure, CurrentStep } = this.played;
    const place = Structure.findIndex(({ Alias }) => Alias === CurrentStep);
    return (place >= 0 && Structure[place + distance]) || null;
  }
}
