import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { AppConstants } from '../constants/app-constants';

/** One step of the way through the app. */
class StepRoute {
  /** Whether the step has been reached. */
  Active = false;

  constructor(
    readonly Id: string,
    readonly Route: string,
    readonly Title: string,
    readonly Order: number,
  ) {}
}

/** Knows the steps of the way through the app and moves between them. */
@Injectable({ providedIn: 'root' })
export class RouteService {
  private readonly Router = inject(Router);

  currentRoute: StepRoute | null = null;
  readonly routes = [
    new StepRoute(AppConstants.RouteInstances.Step1, '/questionnaire', 'Questionnaire', 0),
    new StepRoute(AppConstants.RouteInstances.Results, '/results', 'Results', 5),
  ];

  /** Makes the step current; it and all before it count as reached. */
  setCurrentRoute(route: StepRoute): void {
    this.currentRoute = route;
    for (const step of this.routes) step.Active = step.Order <= route.Order;
  }

  /** Opens the step with the id. */
  changeRoute(id: string): void {
    this.open(this.getRouteById(id));
  }

  getRouteById(id: string): StepRoute | undefined {
    return this.routes.find((step) => step.Id === id);
  }

  getRouteByOrder(order: number): StepRoute | undefined {
    return this.routes.find((step) => step.Order === order);
  }

  getRouteByPath(path: string): StepRoute | undefined {
    return this.routes.find((step) => step.Route === path);
  }

  /** Opens the step after the current one. Before any is current, the first one counts as current. */
  nextRoute(): void {
    this.open(this.routes[this.position() + 1]);
  }

  /** Opens the step before the current one. */
  prevRoute(): void {
    this.open(this.routes[this.position() - 1]);
  }

  isFirstRoute(): boolean {
    return this.currentRoute?.Order === 0;
  }

  isLastRoute(): boolean {
    return this.currentRoute !== null && this.position() === this.routes.length - 1;
  }

  /** Called when a transition between pages is over. */
  comeToLife(): void {}

  private position(): number {
    return this.currentRoute ? this.routes.indexOf(this.currentRoute) : 0;
  }

  private open(step: StepRoute | undefined): void {
    if (step) void this.Router.navigateByUrl(step.Route);
  }
}
